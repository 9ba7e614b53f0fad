import { EnemyManager } from '../../src/battle/enemies/EnemyManager.ts';
import type { Role } from '../../src/battle/fighters/Role.ts';
import { enemiesInRange } from '../../src/battle/heroes/targets.ts';
import { displayParts } from '../../src/battle/hud/clearView.ts';
import { MainUI } from '../../src/battle/hud/MainUI.ts';
import { game, heroMgr, isBattleRunning } from '../../src/battle/running.ts';
import { boot } from '../../src/dev/boot.ts';
import { engine, type Node, type Point, toScreen } from '../../src/engine/index.ts';
import { seeded } from '../../src/engine/platform/testPlatform.ts';
import { isOver } from '../../src/engine/render/onScreen.ts';
import { Adventurer } from '../../tests/game/bot/Adventurer.ts';
import { Bot } from '../../tests/game/bot/Bot.ts';
import { now } from '../../tests/game/bot/progress.ts';
import { playTutorial } from '../../tests/game/bot/tutorial.ts';
import { startGame } from '../game.ts';
import { print, quietly } from './quietly.ts';

/** A common phone, in units of the canvas. */
const PHONE = { width: 720, height: 1560 };
const MINUTES = 65;
const LOOK_SECONDS = 0.5;
/** A fight is hidden when this share of its fighters is. */
const HIDDEN_SHARE = 1 / 3;
/** What moves less between two looks seems to stand. */
const STILL = 3;

/** Lets go of the joystick as soon as foes come into sight, as most players do. */
class CalmBot extends Bot {
  override async stepTowards(goal: Point): Promise<void> {
    if (!seesAttackers()) return super.stepTowards(goal);
    this.steer(null);
    await this.wait(LOOK_SECONDS);
  }
}

/** Whether a foe that has noticed the team can be seen, and is so near that a standing team fights it. */
function seesAttackers(): boolean {
  const reach = heroMgr.roamRadius + Math.max(...heroMgr.heros.map(({ skills }) => skills.skRange));
  const attackers = enemiesInRange(reach).filter(({ targetRole }) => targetRole);
  if (attackers.length === 0) return false;
  const parts = shownParts();
  return attackers.some((foe) => !isHidden(foe, parts));
}

/** The fighting heroes, and the foes that they fight or that strike them. Empty if no such foe has noticed the team. */
function fighters(): Role[] {
  const heroes = heroMgr.allHeros.filter((hero) => hero.isAlive() && hero.targetRole?.isAlive());
  const fought = EnemyManager.enemys.filter((foe) => heroes.some(({ targetRole }) => targetRole === foe));
  if (!fought.some(({ targetRole }) => targetRole)) return [];
  const striking = enemiesInRange(-1).filter(({ targetRole, isAttack }) => targetRole?.kind === 'hero' && isAttack);
  return [...heroes, ...new Set([...fought, ...striking])];
}

function shownParts(): Node[] {
  const display = engine.scene.getComponentInChildren(MainUI);
  return display ? displayParts(display.node) : [];
}

function isHidden({ node, centerPos }: Role, parts: readonly Node[]): boolean {
  if (!node.parent) return false;
  const { x, y } = toScreen(node.parent, centerPos.x, centerPos.y);
  const { width, height } = engine.visibleSize;
  return x < 0 || y < 0 || x > width || y > height || parts.some((part) => isOver(part, x, y));
}

/** Counts how often a fight is hidden, and how often the picture turns back while the leader stands. */
class Onlooker {
  fighting = 0;
  hidden = 0;
  turns = 0;
  private nextLook = 0;
  private leader: Point = { x: 0, y: 0 };
  private place: Point = { x: 0, y: 0 };
  private way: Point = { x: 0, y: 0 };

  look(): void {
    if (now() < this.nextLook || !isBattleRunning() || game.isPause) return;
    this.nextLook = now() + LOOK_SECONDS;
    this.watchPicture();
    const seen = fighters();
    if (seen.length === 0) return;
    this.fighting++;
    const parts = shownParts();
    if (seen.filter((fighter) => isHidden(fighter, parts)).length >= seen.length * HIDDEN_SHARE) this.hidden++;
  }

  private watchPicture(): void {
    const { x, y } = game.camera.node;
    const stands = heroMgr.node.x === this.leader.x && heroMgr.node.y === this.leader.y;
    const way = { x: x - this.place.x, y: y - this.place.y };
    this.place = { x, y };
    this.leader = { x: heroMgr.node.x, y: heroMgr.node.y };
    if (!stands) this.way = { x: 0, y: 0 };
    else if (Math.hypot(way.x, way.y) > STILL) {
      if (way.x * this.way.x + way.y * this.way.y < 0) this.turns++;
      this.way = way;
    }
  }
}

async function watchGame(seed: number): Promise<Onlooker> {
  const run = startGame({ random: seeded(seed) });
  run.engine.visibleSize = PHONE;
  await boot(run);
  const onlooker = new Onlooker();
  const play = async (seconds: number) => {
    await run.play(seconds);
    onlooker.look();
  };
  const bot = new CalmBot({ ...run, play });
  await playTutorial(bot);
  const player = new Adventurer(bot);
  while (now() < MINUTES * 60) await player.step();
  return onlooker;
}

/**
 * Plays the first 65 minutes of new games on a phone. Tells how much of the fights was hidden by the display or beyond
 * the picture's edge, and how often the picture turned back while the leader stood.
 */
export async function playInSight(...seeds: number[]): Promise<boolean> {
  const total = { fighting: 0, hidden: 0, turns: 0 };
  const tell = (what: string, { fighting, hidden, turns }: typeof total) => {
    const share = ((100 * hidden) / fighting).toFixed(1);
    const minutes = (fighting * LOOK_SECONDS) / 60;
    print(
      `${what}: ${share} % of ${minutes.toFixed(0)} min of fights hidden, ${(turns / minutes).toFixed(1)} turns a minute`,
    );
  };
  const isSound = await quietly(async () => {
    for (const seed of seeds) {
      const seen = await watchGame(seed);
      tell(`seed ${seed}`, seen);
      total.fighting += seen.fighting;
      total.hidden += seen.hidden;
      total.turns += seen.turns;
    }
  });
  tell('together', total);
  return isSound;
}
