import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../GViewTop.ts';
import { opening, pretend, type Samples } from '../samples.ts';

const LONG = 'You keep what you found, but this run is lost. <color=#2dcc94>2 of 3 tries left today.</c> ';
const TITLE = 'Leave the burrow before the last lamp is lit?';

export default {
  ViewConfirm: () => GViewTop.showBindTip(),
  'ViewConfirm-long': opening('ViewConfirm', (view) =>
    Object.assign(view, { title: TITLE, tips: LONG.repeat(20), isLoss: true }),
  ),
  'ViewConfirm-ad': opening('ViewConfirm', (view) => Object.assign(view, { tips: LONG, ad: true, showCancel: false })),
  'dialog-ban': () => GConfig.emitEvent(GD.OnMessage.BanPermission),
  'dialog-cheat': () => GConfig.emitEvent(GD.OnMessage.CheatTip),
  'dialog-login': () => GConfig.emitEvent(GD.OnMessage.LoginErrorExit),
  'dialog-victory'() {
    pretend(GRecord, { getDiffMax: () => 1 });
    GConfig.emitEvent(GD.OnMessage.WorldClear);
  },
  'dialog-save'() {
    pretend(GRecord, { checkCheat: (answered) => answered?.(false) });
    GViewTop.forceCheckCheat(() => {});
  },
} satisfies Samples;
