/*
 * Builds a translucent box near the bottom left of the safe area, with one small label that
 * CptFrameStatistics rewrites at each reading.
 */
import { Align, at, Label, prefab } from '../../engine/index.ts';
import { MARGIN, Small, Well } from '../../screens/kit/index.ts';
import { CptFrameStatistics } from './CptFrameStatistics.ts';

export default prefab('game', 'prefab/ui/part/CptFrameStatistics', () => (
  <Well width={380} height={76} opacity={220}>
    <Align left={MARGIN.side} bottom={160} safe />
    <CptFrameStatistics label={at('lb_statistics', Label)} />
    <Small name="lb_statistics" />
  </Well>
));
