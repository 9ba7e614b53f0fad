// The rules of the bounty board. Each operation is one save, and tells the screens.
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { genDrop } from '../../battle/drops/rolls.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';

export const BOUNTY_SLOTS = [0, 1, 2];
const NONE = -1;

export const rewardsOf = (slot: number): ResInfo[] =>
  [GRecord.getBountyAward(slot), GRecord.getBountyAward2(slot)].filter((reward) => reward !== null);

/** The current task of the first chain; an ended chain lies above all of them. */
function storyProgress(): number {
  const [task] = GRecord.getMainTask(0, 0);
  return DBManager.getMainTaskData(task) ? task : Number.POSITIVE_INFINITY;
}

/** Draws a bounty that no other slot holds. Without a candidate the slot keeps what it has. */
function rollSlot(slot: number): void {
  const rarity = JSTools.randomByWeight(DbHelper.getConstArray('BT_QUA_PROP'));
  const taken = BOUNTY_SLOTS.filter((other) => other !== slot).map((other) => GRecord.getBountyTask(other));
  const progress = storyProgress();
  const candidates = rowsOf('BountyTaskData').filter(
    ({ id, rare, mainId }) => rare === rarity && mainId <= progress && !taken.includes(id),
  );
  if (candidates.length === 0) return;
  const bounty = candidates[JSTools.randomInt(0, candidates.length - 1)];
  GRecord.setBountyTask(slot, bounty.id);
  GRecord.setBountyAward(slot, genDrop(bounty.drop1)[0]);
  GRecord.setBountyAward2(slot, genDrop(bounty.drop2)[0]);
}

function changeBoard(change: () => void): void {
  GRecord.savingOnce(() => {
    change();
    GRecord.saveGameRecord();
  });
  GConfig.emitEvent(GD.OnMessage.RefreshBountyTask);
}

/** Replaces all offers but the accepted one. `pay` is saved with them. */
export function rollOffers(pay?: () => void): void {
  changeBoard(() => {
    pay?.();
    for (const slot of BOUNTY_SLOTS) if (slot !== GRecord.getBountyCur()) rollSlot(slot);
    GRecord.updateBountyTime();
  });
}

function select(slot: number): void {
  changeBoard(() => {
    GRecord.clearBountyProgress();
    GRecord.setBountyCur(slot);
  });
}

export function acceptBounty(slot: number): void {
  if (GRecord.canAcceptBounty()) select(slot);
}

export const giveUpBounty = (): void => select(NONE);

/** Pays the accepted bounty and draws a new one for its slot. Returns the gains, or null before the goal is reached. */
export function claimBounty(): ResInfo[] | null {
  if (!GRecord.isBountyReached()) return null;
  const slot = GRecord.getBountyCur();
  const gains: ResInfo[] = [];
  changeBoard(() => {
    GRecord.grant(rewardsOf(slot), { save: false, toast: false, out: gains });
    GRecord.bountyTaskComplete();
    GRecord.countTask(GD.TaskId.BountyTask, 1, -1, false);
    rollSlot(slot);
  });
  return gains;
}
