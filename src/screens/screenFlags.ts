import type { ResInfo } from '../base/utils/rewardLists.ts';
import { resetOnRestart } from '../engine/index.ts';

/** Flags that common screens share with feature screens, whose code may not be loaded yet. */
export const screenFlags = resetOnRestart({
  /** An account was bound in this run; the settings screen then stops offering it. */
  newBind: false,
  /** The dispatch screen is opening all its chests; the reward reveal that follows ends that. */
  isAutoGathering: false,
  /** What the chests have paid meanwhile. */
  showRes: [] as ResInfo[],
});
