import type { ComponentOf } from '../../base/assets/Components.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { ports } from '../ports.ts';
import { getUserLv } from '../progress/level.ts';
import { funcIsUnlock } from '../tasks/functions.ts';
import { isIaOpen } from '../world/objects.ts';

// Resource paths: the screens to which the "go" buttons of item sources lead.

const { CptName } = AD;
const { ResPath } = GD;

/** Returns the function that opens a screen. */
const open =
  <Name extends AD.CptName>(screen: Name, prepare?: (view: ComponentOf<Name>) => void) =>
  (): void =>
    ports.GViewTop.loadView(screen, null, prepare);

const openPage = (shop: typeof CptName.ViewShop | typeof CptName.ViewChargeShop, page: number) =>
  open(shop, (view) => view.setInitPage(page));

const HALL = open(CptName.ViewChallenge);

const TARGETS: Readonly<Partial<Record<GD.ResPath, () => void>>> = {
  [ResPath.Shop0]: open(CptName.ViewShop),
  [ResPath.Shop1]: openPage(CptName.ViewShop, 1),
  [ResPath.Shop2]: openPage(CptName.ViewShop, 2),
  [ResPath.Pub]: open(CptName.ViewPub, (view) => view.initView(false)),
  [ResPath.PubSelect]: open(CptName.ViewPubSelect),
  [ResPath.Task]: open(CptName.ViewTask),
  [ResPath.Maze]: open(CptName.ViewMaze),
  [ResPath.Ch_Gold]: HALL,
  [ResPath.Ch_Tree]: HALL,
  [ResPath.Ch_Abyss]: HALL,
  [ResPath.Ch_Boss]: HALL,
  [ResPath.Ch_Hero]: HALL,
  [ResPath.Forge]: open(CptName.ViewForge),
  [ResPath.Talent]: open(CptName.ViewTalent),
  [ResPath.Magic]: open(CptName.ViewMagic),
  [ResPath.Benefit]: open(CptName.ViewBenifit),
  [ResPath.ChargeShop0]: open(CptName.ViewChargeShop),
  [ResPath.ChargeShop1]: openPage(CptName.ViewChargeShop, 1),
  [ResPath.ChargeShop2]: openPage(CptName.ViewChargeShop, 2),
  [ResPath.HeroList]: open(CptName.ViewHeroList),
};

/** Whether the player meets a path's requirements. Its `JumpFunc` row has the toast for a refusal. */
export function checkJump(path: GD.ResPath): boolean {
  const row = path === ResPath.Null ? null : DBManager.getJumpFunc(path);
  if (!row) return false;
  if (row.funcId !== -1 && !funcIsUnlock(row.funcId)) return false;
  if (row.iaId !== -1 && !isIaOpen(row.iaId)) return false;
  return getUserLv() >= row.level;
}

/** Opens a path's screen, or shows the ad. Returns false for a path without a target. */
export function JumpTo(path: GD.ResPath): boolean {
  if (path === ResPath.AD) {
    ports.GViewTop.showRewardAd(0, () => GMusic.playSE(GD.SoundName.Click));
    return true;
  }
  const target = TARGETS[path];
  target?.();
  return target !== undefined;
}
