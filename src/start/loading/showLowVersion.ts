import { DictManager } from '../../base/data/DictManager.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { ask } from '../../screens/top/systemDialogs.ts';

/** Says that the game has to be updated. The dialog stays; its button asks the host for the update. */
export function showLowVersion(current: number, latest: number | undefined): void {
  ask((view) => {
    view.tips = [
      DictManager.getString('lb_low_version'),
      DictManager.getFormatString('lb_current_version', current),
      DictManager.getFormatString('lb_latest_version', latest ?? '?'),
    ].join('\n');
    view.showCancel = false;
    view.canClickBlank = false;
    view.closeView = false;
    view.confirmFunc = VeskJsb.updateTap;
  }, GViewTop.instance?.topGameUI);
}
