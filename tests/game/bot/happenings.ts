// What comes to a player without a tap. The walker brings it about at once, wherever it could happen.
import { AD } from '../../../src/base/define/AD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { EnemyManager } from '../../../src/battle/enemies/EnemyManager.ts';
import { CAMP_MAX_TIME, game, heroMgr, isBattleRunning } from '../../../src/battle/running.ts';
import { assets, engine, resetOnRestart } from '../../../src/engine/index.ts';
import type { TestPlatform } from '../../../src/engine/platform/testPlatform.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { objectsHere } from './objects.ts';
import { screenNodes } from './sight.ts';

const DAY = 24 * 3_600_000;
const PIECES = 50;

interface Happening {
  canHappen(): boolean;
  happen(): void;
}

const isAwake = (): boolean => isBattleRunning() && !game.isPause && !game.isTravelling;
const isAway = (): boolean => isAwake() && (game.isMaze || !game.isTown);
const isOnField = (): boolean => isAway() && !game.isMaze;
const isOnRun = (): boolean => isAwake() && game.isMaze && !game.curMap.isOver;

export function fall(): void {
  for (const hero of [...heroMgr.heros]) if (hero.isAlive()) hero.reduceHp(1e12);
}

export function beatFoes(): void {
  for (const foe of [...EnemyManager.enemys]) if (foe.mapId === game.curMap.id && foe.isAlive()) foe.reduceHp(1e15);
}

const LOST = 'The connection was lost';

/** Whether each screen arrives a second after it was asked for, how many of the next downloads fail, and if any has. */
const network = resetOnRestart({ isSlow: false, failures: 0, hasFailed: false });

/** Whether the game reports a download that failed here, or a lesson that could not go on without it. */
export const tellsOfNetwork = (report: string): boolean =>
  report.includes(LOST) ||
  report.includes('获取资源失败') ||
  (network.hasFailed && report.includes('A script could not'));

/** Failures that are still to come would keep the player from ever getting home. */
export function mendNetwork(): void {
  network.failures = 0;
}

function spoilNetwork(changes: Partial<typeof network>): void {
  Object.assign(network, changes);
  const bundle = assets.bundle(AD.BundleName.Game)!;
  if (Object.hasOwn(bundle, 'load')) return;
  const load = bundle.load.bind(bundle);
  const loadBadly: typeof load = async (path, type) => {
    if (network.isSlow && path.includes('/ui/view/')) {
      await new Promise<void>((arrive) => engine.platform.setTimer(arrive, 1000));
    }
    if (network.failures > 0 && !bundle.get(path, type)) {
      network.failures--;
      network.hasFailed = true;
      throw new Error(LOST);
    }
    return load(path, type);
  };
  Object.assign(bundle, { load: loadBadly });
}

const failing = (failures: number): Happening => ({
  canHappen: () => isBattleRunning() && network.failures === 0,
  happen: () => spoilNetwork({ failures }),
});

const HAPPENINGS: Readonly<Record<string, Happening>> = {
  'a day passes': {
    // The offer on a screen that is on its way would end before it shows.
    canHappen: () => isBattleRunning() && !GViewTop.instance?.m_ndBlock.active,
    happen() {
      (engine.platform as TestPlatform).time += DAY;
    },
  },
  'downloads get slow': {
    canHappen: () => isBattleRunning() && !network.isSlow,
    happen: () => spoilNetwork({ isSlow: true }),
  },
  'a download fails': failing(1),
  'downloads fail': failing(3),
  'the team falls': { canHappen: () => isOnRun() || isOnField(), happen: fall },
  'the foes fall': { canHappen: isOnRun, happen: beatFoes },
  'the time runs out': {
    canHappen: () => isOnRun() && game.curMap.mapCD > 1,
    happen() {
      game.curMap.mapCD = 0.1;
    },
  },
  'the camp ends': { canHappen: () => isAwake() && game.isCamp, happen: () => GRecord.addCampToday(CAMP_MAX_TIME) },
  'the world is won': { canHappen: isOnField, happen: () => GConfig.emitEvent(GD.OnMessage.WorldClear) },
  'a hero joins': {
    canHappen: isAway,
    happen() {
      const missing = rowsOf('HeroData').find(({ id }) => !GRecord.hasHero(id));
      if (missing) GRecord.addHeroExp(missing.id, PIECES);
    },
  },
  'the team levels up': {
    canHappen: isAway,
    happen() {
      GRecord.setUserLv(GRecord.getUserLv() + 1);
      GConfig.emitEvent(GD.OnMessage.TeamLevelUp, GRecord.getUserLv());
    },
  },
};

/** What can happen at this moment, and where the team can stand. Each does nothing if it is too late for it. */
export function findHappenings(): Map<string, () => void> {
  const found = new Map(
    Object.entries(HAPPENINGS)
      .filter(([, { canHappen }]) => canHappen())
      .map(([name, { canHappen, happen }]) => [name, () => void (canHappen() && happen())]),
  );
  if (isAwake() && !game.isMaze && !game.isCamp && screenNodes().length === 0) {
    for (const { id, node } of objectsHere()) {
      found.set(`go to ${id}`, () => void (isAwake() && heroMgr.initStartPos({ x: node.x, y: node.y - 20 }, true)));
    }
  }
  return found;
}
