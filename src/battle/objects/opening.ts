import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { InteractData } from '../../base/tables/world.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { ObjectId, PRODUCERS } from './ids.ts';

const { FuncId, OnMessage, ResType } = GD;

const UNLOCKS: Readonly<Record<number, GD.FuncId | undefined>> = {
  [ObjectId.TaskBoard]: FuncId.Task,
  [ObjectId.Warehouse]: FuncId.QuickAccess,
  [ObjectId.MagicWorkshop]: FuncId.Magic,
  [ObjectId.BountyBoard]: FuncId.BountyTask,
};

/** Marks an object as open and credits all that comes with it, in one save. Returns what was credited. */
export function recordOpening({ id, resGet }: InteractData): ResInfo[] {
  const hero = resGet.find(({ type }) => type === ResType.Hero);
  // The record itself introduces a hero who is new.
  const knownHero = hero && GRecord.hasHero(hero.id) ? DBManager.getHeroData(hero.id) : null;
  if (knownHero)
    GViewTop.loadView(AD.CptName.ViewGetNewHero, null, (view) => view.initViewGetNewHero(knownHero, false));
  return GRecord.savingOnce(() => {
    GRecord.setIaOpen(id, 1);
    GRecord.removeIaPut(id);
    if (id === ObjectId.Warehouse) GRecord.setWareHouseLv(1);
    if (PRODUCERS.includes(id)) GRecord.setAfkBuildingTime(PRODUCERS.indexOf(id));
    const unlocked = UNLOCKS[id];
    if (unlocked !== undefined) GRecord.unlockFunc(unlocked, false, false);
    // Items get their toast when they fly to their bar.
    const gains = resGet.flatMap((reward) =>
      GRecord.grant([reward], { save: false, toast: reward.type !== ResType.Item }),
    );
    GConfig.emitEvent(OnMessage.RefreshMainTask);
    GConfig.emitEvent(OnMessage.OpenIa, id);
    GRecord.saveGameRecord();
    return gains;
  });
}
