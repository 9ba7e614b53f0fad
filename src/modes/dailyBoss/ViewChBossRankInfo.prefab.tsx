import { at, handler, Label, prefab } from '../../engine/index.ts';
import { heroBoxRank } from '../../screens/heroes/CptHeroBoxRank.prefab.tsx';
import {
  BRIGHT,
  Card,
  FullScreen,
  Grid,
  Heading,
  Panel,
  QUIET,
  SafeArea,
  Small,
  Title,
} from '../../screens/kit/index.ts';
import { Avatar } from '../../screens/ranking/Avatar.ts';
import { AvatarFrame } from '../../screens/ranking/rankParts.tsx';
import { ViewChBossRankInfo } from './ViewChBossRankInfo.ts';

const back = handler(ViewChBossRankInfo, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewChBossRankInfo', () => (
  <FullScreen tap={back}>
    <ViewChBossRankInfo
      avatar={at('avatar', Avatar)}
      playerName={at('lb_player', Label)}
      damage={at('lb_damage', Label)}
      tile={heroBoxRank}
      team={at('team')}
    />
    <SafeArea>
      <Panel title="lb_user_info" position="middle" close={back}>
        <Card height={184}>
          <AvatarFrame x={-216} scale={1.8} />
          <Heading name="lb_player" align="left" x={-120} y={50} maxWidth={410} />
          <Small text="lb_total_dmg" align="left" color={QUIET} x={-120} maxWidth={410} />
          <Title name="lb_damage" align="left" color={BRIGHT} x={-120} y={-44} maxWidth={410} />
        </Card>
        <Grid name="team" columns={5} gap={0} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
