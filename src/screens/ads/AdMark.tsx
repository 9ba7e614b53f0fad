import type { NodeProps } from '../../engine/index.ts';
import { Icon } from '../kit/index.ts';
import { CptAdShow } from './CptAdShow.ts';

/** Marks a button that shows an ad, for players who see ads. */
export const AdMark = (place: NodeProps) => (
  <Icon of="ads" size={54} y={38} angle={12} {...place}>
    <CptAdShow />
  </Icon>
);
