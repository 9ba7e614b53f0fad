import { TOWN_NEWS_TAGS } from '../../content/scripts/teach/unlocks.ts';
import { VeskAssetManager } from '../base/assets/VeskAssetManager.ts';
import { GMusic } from '../base/audio/GMusic.ts';
import { AD } from '../base/define/AD.ts';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { PROJECT } from '../base/settings/project.ts';
import type { Enemy } from '../battle/enemies/Enemy.ts';
import { EnemyManager } from '../battle/enemies/EnemyManager.ts';
import { angleTo, distance } from '../battle/fighters/geometry.ts';
import type { Hero } from '../battle/heroes/Hero.ts';
import { game, heroMgr, isBattleRunning, TEST_MAP_ID } from '../battle/running.ts';
import { GScriptParser } from '../battle/scripting/GScriptParser.ts';
import { ViewChangeMap } from '../battle/transition/ViewChangeMap.ts';
import { spawnEnemy } from '../battle/world/spawning.ts';
import { AssetType, assets, engine, instantiate, type Point, physics } from '../engine/index.ts';
import { loadChannelAdapter } from '../online/channel/adapters.ts';
import { ChannelConfig } from '../online/channel/ChannelConfig.ts';
import { channelSettings } from '../online/channel/channelSettings.ts';
import { FIRST_HERO } from '../record/defaultGameRecord.ts';
import { GRecord } from '../record/GRecord.ts';
import { MainHeroManager } from '../record/heroes/MainHeroManager.ts';
import { gameRecord } from '../record/live.ts';
import { GViewTop } from '../screens/GViewTop.ts';
import { loadLanguageFonts } from '../screens/language/loadFonts.ts';
import { VeskScript } from '../scripts/VeskScript.ts';
import { wire } from '../wiring.ts';
import { FRAME, type Game } from './startGame.ts';

/** A walk ends this near to its goal. */
const ARRIVED = 12;
/** The event tag of the words on the first arrival in the town. */
const WELCOME_TAG = 5;

export interface FightSetup {
  /** A field map; the empty test map unless given. Null leaves the choice to the game. */
  map?: number | null;
  /** The team, of any size. */
  heroes?: readonly number[];
  /** The level of all heroes. */
  level?: number;
  /** Changes the record before the scene starts: gear, relics, talents, opened objects. */
  prepare?: () => void;
}

interface FoeSetup {
  /** From the leader. */
  offset?: Point;
  /** The map's level unless given. */
  level?: number;
  hp?: number;
}

/** The real game scene on the real tables, without launch, login and tutorial. For tests, pictures and benchmarks. */
export class Fight {
  private constructor(readonly run: Game) {}

  /** Resolves when the iris has opened and the world runs. */
  static async start(run: Game, setup: FightSetup = {}): Promise<Fight> {
    const { map = TEST_MAP_ID, heroes = [FIRST_HERO], level = 1, prepare } = setup;
    await loadGame();
    for (const id of heroes) GRecord.setHeroLv(id, level);
    GRecord.checkHeroActEx(0);
    gameRecord.heroActEx?.[0]?.splice(GD.TeamId.All, 1, [...heroes]);
    for (const tag of [WELCOME_TAG, ...TOWN_NEWS_TAGS]) VeskScript.setEventTag(tag, 1);
    prepare?.();
    MainHeroManager.calcAllProp();
    GViewTop.changeScene(AD.SceneName.Game, () => {
      game.startMapId = map;
    });
    const fight = new Fight(run);
    await fight.until(isBattleRunning);
    await fight.transition();
    return fight;
  }

  get heroes(): readonly Hero[] {
    return heroMgr.heros;
  }

  /** The living enemies of the current map. */
  get foes(): Enemy[] {
    return EnemyManager.enemys.filter((enemy) => enemy.mapId === game.curMap.id && enemy.isAlive());
  }

  /** Rejects with the first error of game code. */
  play(seconds: number): Promise<void> {
    return this.run.play(seconds);
  }

  /** Plays until the condition holds and returns the seconds that took. Rejects after `limit` seconds. */
  async until(isDone: () => unknown, limit = 30): Promise<number> {
    let frames = 0;
    for (; !isDone(); frames++) {
      if (frames * FRAME >= limit) throw new Error(`Not within ${limit} seconds: ${isDone}`);
      await this.play(FRAME);
    }
    return frames * FRAME;
  }

  /** Plays a map change that has been started, until its iris has opened. */
  async transition(): Promise<void> {
    const isCovered = () => engine.scene.getComponentInChildren(ViewChangeMap) !== null;
    await this.until(isCovered);
    await this.until(() => !isCovered());
  }

  /** Puts an enemy on the current map. It has no slot, so it does not respawn. */
  async addFoe(id: number, { offset = { x: 220, y: 0 }, level, hp }: FoeSetup = {}): Promise<Enemy> {
    await EnemyManager.loadEnemy(id);
    const { x, y } = heroMgr.node;
    const foe = spawnEnemy(game.curMap, id, { x: x + offset.x, y: y + offset.y }, -1);
    if (!foe) throw new Error(`There is no enemy ${id}.`);
    if (level !== undefined) foe.initProp(level);
    if (hp !== undefined) Object.assign(foe, { _hpMax: hp, hp });
    return foe;
  }

  /** Holds the joystick in a direction, in degrees; null lets go of it. */
  steer(angle: number | null): void {
    GConfig.emitEvent(GD.OnMessage.UserRun, angle !== null);
    if (angle !== null) GConfig.emitEvent(GD.OnMessage.UserAngle, angle);
  }

  /** Steers straight to a point of the map. */
  async walkTo(goal: Point): Promise<void> {
    await this.until(() => {
      const hasArrived = distance(heroMgr.node, goal) < ARRIVED;
      this.steer(hasArrived ? null : angleTo(heroMgr.node, goal));
      return hasArrived;
    });
  }
}

/** What the loading sequence does, as far as the battle needs it. */
async function loadGame(): Promise<void> {
  wire();
  physics().setGroups(PROJECT.groups, PROJECT.collisions);
  const { Load, Data, Sound, Game } = AD.BundleName;
  const [load, data, sound] = await Promise.all([Load, Data, Sound, Game].map((name) => assets.loadBundle(name)));
  await GMusic.initMusic(sound, '');
  engine.scene.addChild(instantiate(await load.load('prefab/GViewTop', AssetType.Prefab)));
  await VeskAssetManager.loadDataBase();
  ChannelConfig.channel = channelSettings.channel;
  ChannelConfig.language = GRecord.deviceLanguage();
  await loadChannelAdapter();
  GViewTop.instance?.initAfterLoadDatabase();
  await loadLanguageFonts();
  GRecord.loadLocalGameRecord();
  await VeskScript.loadScriptSystem(data, '');
  GScriptParser.instance.initGMCScriptParser();
  GViewTop.instance?.startCountOnlineTime();
}
