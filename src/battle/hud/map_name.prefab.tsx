/*
 * Builds a Banner plate whose sliced frame fits the title, at most 380 wide, with 40 units of
 * padding at each side.
 */
import { Layout, prefab, Sprite } from '../../engine/index.ts';
import { INK, Title } from '../../screens/kit/index.ts';
import { Banner } from './Banner.ts';

export default prefab('game', 'prefab/game/ui/map_name', () => (
  <node height={84}>
    <Sprite frame="texture/ui/title" type="sliced" />
    <Layout fit paddingLeft={40} paddingRight={40} />
    <Banner />
    <Title name="lb_name" color={INK} maxWidth={380} y={2} />
  </node>
));
