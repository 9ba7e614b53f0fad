import { Layout, prefab, Sprite } from '../../engine/index.ts';
import { InitTeamLv } from '../../record/progress/InitTeamLv.ts';
import { BRIGHT, GAP, Title } from '../../screens/kit/index.ts';
import { Banner } from './Banner.ts';

const Star = ({ angle }: { angle: number }) => (
  <node width={76} height={76} angle={angle} y={4}>
    <Sprite frame="texture/ui/star_on" sizeMode="custom" />
  </node>
);

export default prefab('game', 'prefab/game/ui/team_lv_up', () => (
  <node height={84}>
    <Sprite frame="texture/ui/name_label" type="sliced" />
    <Layout fit spacingX={GAP.near} paddingLeft={-22} paddingRight={-22} />
    <Banner />
    <Star angle={15} />
    <Title text="lb_team_lv_up" color={BRIGHT} maxWidth={320} y={2} />
    <Title name="lb_level" color={BRIGHT} y={2}>
      <InitTeamLv />
    </Title>
    <Star angle={-15} />
  </node>
));
