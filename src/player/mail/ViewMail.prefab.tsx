import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab } from '../../engine/index.ts';
import { bobbing } from '../../screens/heroes/motions.ts';
import { CONTENT_WIDTH, FullScreen, Panel, Picture, QUIET, SafeArea, Text, Well } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { Keeper } from '../../town/house/Keeper.ts';
import { Outdoors } from '../../town/house/Room.tsx';
import { mailRow } from './CptMailItem.prefab.tsx';
import { ViewMail } from './ViewMail.ts';

const HEIGHT = 660;

const mails = listOf(mailRow);

export default prefab('game', 'prefab/ui/view/ViewMail', () => (
  <FullScreen behind="wall">
    <ViewMail list={mails.ref} noMail={at('no_mail')} noMailText={at('lb_no_mail', Label)} />
    <Outdoors depth={130}>
      <Picture of="house/pine" x={-300} y={-10} />
      <Picture of="house/fence" x={250} y={-6} />
      <Picture of="board/letter_box" x={130} y={-70} scale={1.5} />
      <Picture of="house/bush" x={290} y={-70} />
      <node x={-140} y={-72} scale={1.5}>
        <Keeper hero={GLOOBS.tilly.id} workSeconds={4} />
      </node>
      <node x={10} y={170} angle={14} scale={0.7}>
        <Picture of="social/letter" motion={bobbing(16, 2.4)} />
      </node>
    </Outdoors>
    <SafeArea>
      <Panel title="title_mail" close={handler(ViewMail, 'onClickBack')}>
        <Well height={HEIGHT}>
          <mails.Area width={CONTENT_WIDTH} height={HEIGHT} />
          <node name="no_mail">
            <Picture of="social/letter_open" y={70} scale={1.5} />
            <Text name="lb_no_mail" text="lb_no_mail" color={QUIET} y={-50} maxWidth={560} />
          </node>
        </Well>
      </Panel>
    </SafeArea>
  </FullScreen>
));
