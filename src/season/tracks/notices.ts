import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { dateTag2Date } from '../../base/utils/tools/dates.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const DAY = 86_400_000;

/** Opens a dialog with one button. `title` and `button` are keys. */
export function showNotice(title: string, text: string, button = 'btn_i_know', onConfirm?: () => void): void {
  GViewTop.loadView(AD.CptName.ViewConfirm, null, (view) => {
    view.title = DictManager.getString(title);
    view.tips = text;
    view.confirmString = DictManager.getString(button);
    view.showCancel = false;
    if (onConfirm) view.confirmFunc = onConfirm;
  });
}

export function splitDay(tag: number): [year: number, month: number, day: number] {
  const date = dateTag2Date(tag);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()];
}

/** "Until 12/31". */
export const endDayText = (endDay: number): string =>
  DictManager.getFormatString('lb_gift_time', ...splitDay(endDay).slice(1));

/** Days until a season's last day begins, rounded up. */
export const daysUntil = (endDay: number): number =>
  Math.max(0, Math.ceil((dateTag2Date(endDay).getTime() - ServerTool.timestamp) / DAY));
