import { AD } from '../../base/define/AD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { ports } from '../ports.ts';

/** Opens the screen that reveals what was gained. */
export function showGains(gains: readonly ResInfo[]): void {
  ports.GViewTop.loadView(AD.CptName.ViewGetRes, null, (view) => view.initViewGetRes(gains));
}
