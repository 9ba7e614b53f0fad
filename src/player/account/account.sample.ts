import { DictManager } from '../../base/data/DictManager.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const OTHER_RECORD = JSON.stringify({ iLv: 87, powerMax: 12_345_678, onlineSec: 990_000, dateTag: 20_251_124 });

export default {
  ViewSwitchAccount() {
    pretend(ServerTool, { downloadBySaveId: (_slot, done) => done?.(OTHER_RECORD) });
    opening('ViewSwitchAccount')();
  },
  'ViewSwitchAccount-empty': opening('ViewSwitchAccount'),
  ViewGetUserInfo: opening('ViewGetUserInfo', (view) =>
    view.initViewGetUserInfo(DictManager.getString('lb_user_info_tip')),
  ),
} satisfies Samples;
