import { Component } from '../core/Component.ts';

/** Makes its node take only the touches that nothing else wants, not even a node that is drawn behind it. */
export class InputFallback extends Component {}
