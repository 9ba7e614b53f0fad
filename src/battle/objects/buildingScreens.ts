import { DbHelper } from '../../base/data/DbHelper.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const { View } = GD;
const { CptName } = AD;

/** Screens that need nothing but to be opened. */
const PLAIN_SCREENS: Readonly<Record<number, AD.CptName | undefined>> = {
  [View.ViewMiniMap]: CptName.ViewMiniMap,
  [View.ViewTalent]: CptName.ViewTalent,
  [View.ViewTask]: CptName.ViewTask,
  [View.ViewMaze]: CptName.ViewMaze,
  [View.ViewTree]: CptName.ViewTree,
  [View.ViewAshram]: CptName.ViewAshram,
  [View.ViewForge]: CptName.ViewForge,
  [View.ViewMagic]: CptName.ViewMagic,
  [View.ViewBountyTask]: CptName.ViewBountyTask,
  [View.ViewChallenge]: CptName.ViewChallenge,
  [View.ViewWorldLevel]: CptName.ViewWorldLevel,
};

const LEVEL_UP_SCREENS: readonly GD.View[] = [View.Warehouse, View.Afk0, View.Afk1, View.Afk2];

/** Opens a building's screen by its `View` id. Other ids open nothing. */
export function openBuildingScreen(id: number): void {
  const plain = PLAIN_SCREENS[id];
  const levelUp = LEVEL_UP_SCREENS.find((view) => view === id);
  if (plain) GViewTop.loadView(plain);
  else if (levelUp) GViewTop.loadView(CptName.ViewBuildLevelUp, null, (view) => view.initViewBuildLevelUp(levelUp));
  else if (id === View.ViewOfflineAfk) GViewTop.loadView(CptName.ViewOfflineAfk, null, (view) => view.initView());
  else if (id === View.ViewPub) {
    const hasChoice = !ChannelConfig.hidePayInfo && GRecord.getUserLv() >= DbHelper.getConstNumber('PUB_UP_LV');
    if (hasChoice) GViewTop.loadView(CptName.ViewPubSelect);
    else openNormalPub();
  }
}

export const openNormalPub = (): void => GViewTop.loadView(CptName.ViewPub, null, (view) => view.initView(false));
