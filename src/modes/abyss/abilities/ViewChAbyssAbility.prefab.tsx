import { at, handler, prefab } from '../../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, Panel, part, QUIET, SafeArea, Small, Text } from '../../../screens/kit/index.ts';
import { listOf } from '../../../screens/lists/List.tsx';
import { AbilityTotals } from '../AbilityTotals.ts';
import { Picture, Totals } from '../parts.tsx';
import row from './CptChAbyssAbility.prefab.tsx';
import { CptChAbyssAbility } from './CptChAbyssAbility.ts';
import { ViewChAbyssAbility } from './ViewChAbyssAbility.ts';

const LIST_HEIGHT = 640;

const back = handler(ViewChAbyssAbility, 'onClickBack');
const floors = listOf(part(CptChAbyssAbility, row));

export default prefab('game', 'prefab/ui/view/ViewChAbyssAbility', () => (
  <FullScreen tap={back}>
    <ViewChAbyssAbility list={floors.ref} totals={at('totals', AbilityTotals)} empty={at('empty')} />
    <SafeArea>
      <Panel title="lb_abyss_ability" close={back}>
        <Totals />
        <node width={CONTENT_WIDTH} height={LIST_HEIGHT}>
          <floors.Area width={CONTENT_WIDTH} height={LIST_HEIGHT} />
          <node name="empty">
            <Picture of="conch" x={-16} y={60} />
            <Text text="lb_abyss_no_ability" y={-110} wrap={520} />
          </node>
        </node>
        <Small text="lb_ch_abyss_tip" color={QUIET} wrap={580} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
