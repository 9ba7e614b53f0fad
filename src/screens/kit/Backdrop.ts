import { Button } from '../../engine/index.ts';

/** The tappable area around a panel, which may lie under everything else. */
export class Backdrop extends Button {}
