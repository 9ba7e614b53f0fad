import { at, handler, Label, prefab } from '../../engine/index.ts';
import { exchangeCell } from '../../screens/exchange/CptChShopRes.prefab.tsx';
import { CONTENT_WIDTH, FullScreen, GAP, Icon, Panel, QUIET, Row, SafeArea, Text } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { ChallengePlace } from '../common/ChallengePlace.tsx';
import { ViewChBossShop } from './ViewChBossShop.ts';

const goods = listOf(exchangeCell);

export default prefab('game', 'prefab/ui/view/ViewChBossShop', () => (
  <FullScreen behind="nothing">
    <ViewChBossShop list={goods.ref} restock={at('lb_restock', Label)} />
    <ChallengePlace of="ring" feet={880}>
      <Icon of="horn_token" size={170} y={150} />
    </ChallengePlace>
    <SafeArea>
      <Panel title="title_boss_shop" gap={GAP.near} close={handler(ViewChBossShop, 'onClickBack')}>
        <Row height={44} gap={GAP.near}>
          <Icon of="hourglass" size={36} />
          <Text name="lb_restock" color={QUIET} maxWidth={560} />
        </Row>
        <goods.Area width={CONTENT_WIDTH} height={740} across={3} gap={GAP.usual} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
