import { DictManager } from '../../base/data/DictManager.ts';
import type { ViewConfirm } from '../confirm/ViewConfirm.ts';
import { ask } from './systemDialogs.ts';

/** Shows a text under the title of that key, in a dialog whose one button only closes it. */
export function tell(title: string, text: string, style?: (view: ViewConfirm) => void): void {
  ask((view) => {
    view.title = DictManager.getString(title);
    view.tips = text;
    view.confirmString = DictManager.getString('btn_i_know');
    view.showCancel = false;
    style?.(view);
  });
}

/** Like `tell`, for news whose "OK" button goes on with something. */
export function announce(title: string, text: string, onConfirm: () => void): void {
  tell(title, text, (view) => {
    view.confirmString = DictManager.getString('btn_ok');
    view.confirmFunc = onConfirm;
  });
}
