// What has to hold whenever the game waits for the player, however he came there.
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { isWorldPaused } from '../../../src/base/events/worldPause.ts';
import { MainUI } from '../../../src/battle/hud/MainUI.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import type { GameMap } from '../../../src/battle/world/GameMap.ts';
import { Component, engine, type Node } from '../../../src/engine/index.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { GameScreen } from '../../../src/screens/GameScreen.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { PAUSING_SCREENS } from '../../../src/screens/top/pausingScreens.ts';
import { ancestorsOf, screenNodes } from './sight.ts';

/** Several of these may wait behind each other. */
const STACKING: readonly string[] = ['ViewGetNewHero', 'ViewGetRes', 'ViewUnlockFunc', 'ViewConfirm'];

const names = (nodes: readonly Node[]): string => nodes.map(({ name }) => name).join(', ');

export const placeName = (): string =>
  game.isMaze ? `run ${game.curChallenge}` : game.isCamp ? 'camp' : game.isTown ? 'town' : 'field';

const hasLesson = (): boolean => GViewTop.instance?.scriptUI.children.some((c) => c.isValid && c.active) ?? false;

/** The map on which each screen was first seen. */
const origins = new WeakMap<Node, GameMap>();

function findLeftOver(): Node[] {
  for (const node of screenNodes()) if (!origins.has(node)) origins.set(node, game.curMap);
  return screenNodes().filter((node) => origins.get(node) !== game.curMap);
}

function shownButtons(): string {
  const display = engine.scene.getComponentInChildren(MainUI)!;
  if (display.pauseBtn.active) return 'run';
  return display.campUI.active ? 'camp' : display.ltBtn.active ? 'field' : 'none';
}

const isTracked = (node: Node): boolean =>
  node.getComponentsInChildren(GameScreen).some((screen) => Reflect.get(screen, 'view') !== GD.View.ViewNull);

/** The screen whose resource bars show. */
function findBarsOwner(): Node | undefined {
  const key = GConfig.curViewTrack?.key as Component | Node | undefined;
  const node = key instanceof Component ? key.node : key;
  return node && screenNodes().find((screen) => [node, ...ancestorsOf(node)].includes(screen));
}

/** A count of the record that is negative or no number. */
export function findWrongCount(): string | undefined {
  const { resItem, resMap, heroExp } = gameRecord;
  for (const [list, counts] of Object.entries({ resItem, resMap, heroExp })) {
    const id = counts.findIndex((count) => count != null && !(count >= 0 && Number.isFinite(count)));
    if (id >= 0) return `${list}[${id}] is ${counts[id]}`;
  }
  return undefined;
}

/** What is wrong, and null or an empty text if nothing is. */
const RULES: Readonly<Record<string, () => string | false | null | undefined>> = {
  'the world stands still though nothing is open': () =>
    screenNodes().length === 0 && !hasLesson() && game.isPause && placeName(),
  'the world goes on behind a screen that pauses it': () =>
    !isWorldPaused() && names(screenNodes().filter(({ name }) => PAUSING_SCREENS.has(name as never))),
  'a run goes on unseen': () => game.isMaze && !game.isPause && !game.curMap.isOver && names(screenNodes()),
  'a screen is left over from another map': () => names(findLeftOver()),
  'a screen is open twice': () =>
    names(
      screenNodes().filter(({ name }, i, all) => !STACKING.includes(name) && all.findIndex((n) => n.name === name) < i),
    ),
  'a run and its stage do not belong together': () => game.run?.mazeId !== game.mazeMap?.mazeId && placeName(),
  'another team plays': () => MainHeroManager.curTeam !== (game.run?.curTeam ?? GD.TeamId.All) && placeName(),
  'the leader walks by himself': () => heroMgr.autoMove && !game.isMaze && placeName(),
  'a camp goes on elsewhere': () => game.isCamp && (game.isMaze || game.isTown) && placeName(),
  'time passes too quickly': () => engine.timeScale !== 1 && !game.isCamp && placeName(),
  'the display has the buttons of another place': () => {
    const due = game.isMaze ? 'run' : game.isCamp ? 'camp' : 'field';
    return shownButtons() !== due && `${shownButtons()} in ${placeName()}`;
  },
  'the bars on top belong to another screen': () => {
    const owner = findBarsOwner();
    return owner !== screenNodes().findLast(isTracked) && `${owner?.name} with ${names(screenNodes())}`;
  },
  'the player owns an impossible count': findWrongCount,
};

/** The rules that are broken at this moment. */
export const findFaults = (): string[] =>
  Object.entries(RULES).flatMap(([rule, find]) => {
    const details = find();
    return details ? `${rule}: ${details}` : [];
  });
