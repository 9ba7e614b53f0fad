import { at, Label, Layout, prefab } from '../../../engine/index.ts';
import { BRIGHT, Card, CONTENT_WIDTH, Heading, Icon, part, Row } from '../../../screens/kit/index.ts';
import { CptChAbyssReward } from './CptChAbyssReward.ts';

const row = prefab('game', 'prefab/ui/part/CptChAbyssReward', () => (
  <node width={CONTENT_WIDTH} height={112}>
    <CptChAbyssReward places={at('lb_places', Label)} boxes={at('boxes', Layout)} />
    <Card height={112} />
    <Icon of="ranking" size={56} x={-258} />
    <Heading name="lb_places" color={BRIGHT} align="left" x={-216} maxWidth={190} />
    <Row name="boxes" anchorX={1} x={290} height={120} scale={0.76} />
  </node>
));

export default row;
export const rankRewardRow = part(CptChAbyssReward, row);
