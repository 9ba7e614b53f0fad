import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { engine } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isUploading } from '../../record/saving/upload.ts';
import type { ViewConfirm } from '../confirm/ViewConfirm.ts';
import { ask } from './systemDialogs.ts';
import { ViewLayers } from './ViewLayers.ts';

/** Milliseconds. */
const RETRY_DELAY = 3000;

/** The bags in the order in which they are checked, with the texts of their dialogs. */
const BAGS = [
  { kind: GD.ResType.Equip, isOver: GRecord.checkEqpMax, title: 'lb_eqp_max_title', text: 'lb_eqp_max_tips' },
  { kind: GD.ResType.TreeEquip, isOver: GRecord.checkTreeEqpMax, title: 'lb_tree_max_title', text: 'lb_tree_max_tips' },
  {
    kind: GD.ResType.RemainsEquip,
    isOver: GRecord.checkRemainsEqpMax,
    title: 'lb_remains_max_title',
    text: 'lb_remains_max_tips',
  },
];

/** Whether a bag is over its capacity. With `show`, a dialog offers to open that bag. */
export function checkEqpLimit(show = false): boolean {
  const full = BAGS.find(({ isOver }) => isOver());
  if (!full) return false;
  if (show) {
    ask((view) => {
      view.title = DictManager.getString(full.title);
      view.tips = DictManager.getString(full.text);
      view.confirmString = DictManager.getString('btn_jump_to_decompose');
      view.cancelString = DictManager.getString('btn_cancel');
      view.changeBtnPos();
      view.confirmFunc = () => ViewLayers.loadView(AD.CptName.ViewBag, null, (bag) => bag.initViewBag(full.kind));
    });
  }
  return true;
}

/** Has the record uploaded, and continues only once the server has accepted it. After a failure the player can only retry. */
export function forceCheckCheat(goOn: () => void): void {
  // What a screen saves just before begins an upload, which is not repeated.
  checkRecord(goOn, !isUploading());
}

function checkRecord(goOn: () => void, force: boolean): void {
  const release = ViewLayers.holdInputAndWait();
  const answered = (accepted: boolean) => {
    release();
    if (accepted) goOn();
    // The upload may have arrived meanwhile, or still be on its way.
    else askToRetry(() => checkRecord(goOn, false));
  };
  GRecord.checkCheat(answered, true, force);
}

/** Without a connection the question may not load either; then it goes on by itself. */
function askToRetry(retry: () => void): void {
  const question = (view: ViewConfirm) => {
    view.title = DictManager.getString('lb_title_tip');
    view.tips = DictManager.getString('toast_request_fail');
    view.confirmString = DictManager.getString('btn_ok');
    view.showCancel = false;
    view.confirmFunc = retry;
  };
  ViewLayers.loadView(AD.CptName.ViewConfirm, null, question, () => {
    const release = ViewLayers.holdInputAndWait();
    engine.platform.setTimer(() => {
      release();
      retry();
    }, RETRY_DELAY);
  });
}
