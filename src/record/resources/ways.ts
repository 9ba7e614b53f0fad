import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { ports } from '../ports.ts';
import { getUserLv } from '../progress/level.ts';
import { funcIsUnlock } from '../tasks/functions.ts';
import { isIaOpen } from '../world/objects.ts';

// Hints on where resources come from can take the player there.

const { CptName } = AD;
const { ResPath } = GD;

type Way = readonly [screen: string, prepare?: (view: never) => void];

const onPage =
  (page: number) =>
  (view: { setInitPage(page: number): void }): void =>
    view.setInitPage(page);

const toPub = (view: { initView(isUp: boolean): void }): void => view.initView(false);

const HALL: Way = [CptName.ViewChallenge];

const WAYS: Readonly<Partial<Record<GD.ResPath, Way>>> = {
  [ResPath.Shop0]: [CptName.ViewShop],
  [ResPath.Shop1]: [CptName.ViewShop, onPage(1)],
  [ResPath.Shop2]: [CptName.ViewShop, onPage(2)],
  [ResPath.Pub]: [CptName.ViewPub, toPub],
  [ResPath.PubSelect]: [CptName.ViewPubSelect],
  [ResPath.Task]: [CptName.ViewTask],
  [ResPath.Maze]: [CptName.ViewMaze],
  [ResPath.Ch_Gold]: HALL,
  [ResPath.Ch_Tree]: HALL,
  [ResPath.Ch_Abyss]: HALL,
  [ResPath.Ch_Boss]: HALL,
  [ResPath.Ch_Hero]: HALL,
  [ResPath.Forge]: [CptName.ViewForge],
  [ResPath.Talent]: [CptName.ViewTalent],
  [ResPath.Magic]: [CptName.ViewMagic],
  [ResPath.Benefit]: [CptName.ViewBenifit],
  [ResPath.ChargeShop0]: [CptName.ViewChargeShop],
  [ResPath.ChargeShop1]: [CptName.ViewChargeShop, onPage(1)],
  [ResPath.ChargeShop2]: [CptName.ViewChargeShop, onPage(2)],
  [ResPath.HeroList]: [CptName.ViewHeroList],
};

/** Whether the player may go there yet; the row of the way says what to tell those who may not. */
export function checkJump(path: GD.ResPath): boolean {
  const row = path === ResPath.Null ? null : DBManager.getJumpFunc(path);
  if (!row) return false;
  if (row.funcId !== -1 && !funcIsUnlock(row.funcId)) return false;
  if (row.iaId !== -1 && !isIaOpen(row.iaId)) return false;
  return getUserLv() >= row.level;
}

/** Opens the screen of a way, or shows the ad; false when it leads nowhere. */
export function JumpTo(path: GD.ResPath): boolean {
  if (path === ResPath.AD) {
    ports.GViewTop.showRewardAd(0, () => GMusic.playSE(GD.SoundName.Click));
    return true;
  }
  const way = WAYS[path];
  if (!way) return false;
  ports.GViewTop.loadView(way[0], null, way[1]);
  return true;
}
