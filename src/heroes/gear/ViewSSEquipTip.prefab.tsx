import { at, handler, Label, prefab } from '../../engine/index.ts';
import { BRIGHT, FullScreen, GAP, Heading, Panel, Picture, SafeArea, Text, Well } from '../../screens/kit/index.ts';
import { ViewSSEquipTip } from './ViewSSEquipTip.ts';

const ROWS = [0, 1, 2, 3];
const close = handler(ViewSSEquipTip, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewSSEquipTip', () => (
  <FullScreen tap={close}>
    <ViewSSEquipTip
      countLabels={ROWS.map((row) => at(`lb_count${row}`, Label))}
      additionLabels={ROWS.map((row) => at(`lb_addition${row}`, Label))}
      currentLabel={at('lb_current', Label)}
    />
    <SafeArea>
      <Panel title="lb_ss_equip_tip" position="middle" close={close} gap={GAP.near}>
        {ROWS.map((row) => (
          <Well height={72}>
            {ROWS.map((star) => (
              <Picture of={star <= row ? 'star_on' : 'star_off'} x={-274 + 36 * star} />
            ))}
            <Heading name={`lb_count${row}`} align="left" x={-128} maxWidth={130} />
            <Text name={`lb_addition${row}`} align="right" x={286} maxWidth={270} />
          </Well>
        ))}
        <node height={56}>
          <Heading name="lb_current" color={BRIGHT} maxWidth={600} />
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
