import { DbHelper } from '../../base/data/DbHelper.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const { View } = GD;
const { CptName } = AD;

const plain = (name: AD.CptName) => () => GViewTop.loadView(name);
const levelUp = (building: GD.View) => () =>
  GViewTop.loadView(CptName.ViewBuildLevelUp, null, (view) => view.initViewBuildLevelUp(building));

/** What opens the screen of each building. */
const SCREENS = {
  [View.ViewMiniMap]: plain(CptName.ViewMiniMap),
  [View.ViewTalent]: plain(CptName.ViewTalent),
  [View.ViewTask]: plain(CptName.ViewTask),
  [View.ViewMaze]: plain(CptName.ViewMaze),
  [View.ViewTree]: plain(CptName.ViewTree),
  [View.ViewAshram]: plain(CptName.ViewAshram),
  [View.ViewForge]: plain(CptName.ViewForge),
  [View.ViewMagic]: plain(CptName.ViewMagic),
  [View.ViewBountyTask]: plain(CptName.ViewBountyTask),
  [View.ViewChallenge]: plain(CptName.ViewChallenge),
  [View.ViewWorldLevel]: plain(CptName.ViewWorldLevel),
  [View.Warehouse]: levelUp(View.Warehouse),
  [View.Afk0]: levelUp(View.Afk0),
  [View.Afk1]: levelUp(View.Afk1),
  [View.Afk2]: levelUp(View.Afk2),
  [View.ViewOfflineAfk]: () => GViewTop.loadView(CptName.ViewOfflineAfk, null, (view) => view.initView()),
  [View.ViewPub]: openPub,
};
export type BuildingScreen = keyof typeof SCREENS;

/** Opens a building's screen by its `View` id. Other ids open nothing. */
export function openBuildingScreen(id: number): void {
  const screens: Readonly<Record<number, (() => void) | undefined>> = SCREENS;
  screens[id]?.();
}

/** Whether the Taproom also offers the star guests. */
export const hasStarGuests = (): boolean =>
  !ChannelConfig.hidePayInfo && GRecord.getUserLv() >= DbHelper.getConstNumber('PUB_UP_LV');

function openPub(): void {
  if (hasStarGuests()) GViewTop.loadView(CptName.ViewPubSelect);
  else openNormalPub();
}

export const openNormalPub = (): void => GViewTop.loadView(CptName.ViewPub, null, (view) => view.initView(false));
