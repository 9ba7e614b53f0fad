import { AD } from '../../base/define/AD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { ports } from '../ports.ts';

/**
 * Opens the screen that reveals what was gained, if anything was: a full store may have taken none of it. It also
 * introduces new heroes, so the gains are to be credited without a toast.
 */
export function showGains(gains: readonly ResInfo[]): void {
  if (gains.length === 0) return;
  ports.GViewTop.loadView(AD.CptName.ViewGetRes, null, (view) => view.initViewGetRes(gains));
}
