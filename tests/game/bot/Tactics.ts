import { GD } from '../../../src/base/define/GD.ts';
import type { Enemy } from '../../../src/battle/enemies/Enemy.ts';
import { EnemyManager } from '../../../src/battle/enemies/EnemyManager.ts';
import { distance } from '../../../src/battle/fighters/geometry.ts';
import type { InteractObj } from '../../../src/battle/objects/InteractObj.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import type { Node } from '../../../src/engine/index.ts';
import { WORN_HEALTH } from '../../../tools/balance/Player.ts';
import { GLANCE_SECONDS, wayOut } from '../../../tools/balance/realFight.ts';
import type { Bot } from './Bot.ts';
import { livingFoes, nearest, objectsHere, sourcesOf } from './objects.ts';
import { now } from './progress.ts';
import { canTap } from './sight.ts';

/** How long the bot walks or watches before it looks at the screen again. */
export const STEP_SECONDS = 0.5;
/** From here the heroes reach a foe or a tree by themselves, and an object shows its panel. */
const REACH = 110;
/** What is nearer than this is on the screen. */
const SIGHT = 500;
/** The share of its hit points below which the team withdraws from a fight. */
const LOW_HEALTH = 0.3;

/** Crystals are always short, so nobody walks past an ore. */
export const oresNearBy = (): Node[] =>
  sourcesOf(GD.ItemId.Crystal).filter((ore) => distance(heroMgr.node, ore) < SIGHT);

const teamHealth = (): number =>
  heroMgr.heros.reduce((sum, { hp, hpMax }) => sum + Math.max(hp, 0) / hpMax, 0) / heroMgr.heros.length;

/** How the bot moves and fights on the map that it is on. Each move takes only a moment. */
export class Tactics {
  private isResting = false;

  constructor(private readonly bot: Bot) {}

  /** Wounds heal in the town, and the trip there is free between two fights. */
  get needsHealing(): boolean {
    return teamHealth() < WORN_HEALTH && !game.isTown && !heroMgr.checkEnemy() && this.bot.sees('BtnMiniMap');
  }

  /** A team that is nearly beaten withdraws until its fallen heroes are up again. */
  get needsRest(): boolean {
    const { heros, aliveCount } = heroMgr;
    // Whoever walks away from a big foe finds it healed.
    const isBeaten = teamHealth() < LOW_HEALTH && this.bigFoes.length === 0 && !game.isMaze;
    this.isResting = aliveCount < heros.length && (this.isResting || isBeaten);
    return this.isResting;
  }

  /** The elites and bosses that are fighting the team. */
  get bigFoes(): Enemy[] {
    return EnemyManager.enemys.filter(
      (foe) => (foe.isElite || foe.isBoss) && foe.targetRole && foe.isAlive() && foe.mapId === game.curMap.id,
    );
  }

  /** Stays near a big foe, and watches the red ground. */
  async duel(): Promise<void> {
    const { bot, bigFoes: foes } = this;
    const angle = wayOut({ heroes: heroMgr.heros, foes });
    const [foe] = foes;
    if (angle === null && distance(heroMgr.node, foe.node) > heroMgr.roamRadius + foe.hitR) {
      return bot.stepTowards(foe.node.position);
    }
    bot.steer(angle);
    await bot.wait(GLANCE_SECONDS);
  }

  /** In the Night Watch, the foes at the lantern come first. */
  async clearMaze(): Promise<void> {
    const lantern = game.curMap.guardBuilding?.node;
    if (!lantern) return this.workOn(nearest(livingFoes()));
    const intruder = nearest(livingFoes(), lantern);
    const goal = intruder && distance(intruder, lantern) < SIGHT ? intruder : lantern;
    return this.standAt(distance(heroMgr.node, goal) > heroMgr.roamRadius ? goal : undefined);
  }

  /** No foes live near a portal. */
  async rest(): Promise<void> {
    return this.standAt(nearest(objectsHere().map(({ node }) => node)));
  }

  /** Walks towards something, or stands by while the heroes work on it. Foes on the way are fought first. */
  async workOn(target: Node | undefined): Promise<void> {
    // The heroes hold their fire while the team walks.
    return this.standAt(
      heroMgr.heros.some(({ targetRole }) => targetRole?.isAlive()) ? undefined : (this.threat ?? target),
    );
  }

  private async standAt(goal: Node | undefined): Promise<void> {
    if (goal && distance(heroMgr.node, goal) > REACH) return this.approach(goal);
    this.bot.steer(null);
    await this.bot.wait(STEP_SECONDS);
  }

  /** Whoever runs on past a foe that has woken up soon has the whole map behind them. */
  private get threat(): Node | undefined {
    return nearest(heroMgr.checkEnemy() ? livingFoes() : livingFoes(({ targetRole }) => Boolean(targetRole)));
  }

  private async approach(target: Node): Promise<void> {
    const end = now() + STEP_SECONDS;
    while (now() < end && target.isValid && distance(heroMgr.node, target) > REACH) {
      await this.bot.stepTowards(target.position);
    }
  }

  async use(object: InteractObj): Promise<void> {
    const { node, info } = object;
    if (object.hasEnemy && distance(heroMgr.node, node) < 2 * REACH) {
      return this.workOn(nearest(livingFoes(), node));
    }
    if (!info?.node.active || !info.isOK || distance(heroMgr.node, node) > REACH) return this.workOn(node);
    this.bot.steer(null);
    await this.bot.wait(STEP_SECONDS);
    if (!info.isOK || !this.bot.canSteer) return;
    const button = info.nResInfo.active ? info.nOk : info.nOk2;
    // The panel of an object that is off to the side can lie under the display.
    if (!canTap(button)) await this.bot.walkTo(node.position, { near: REACH / 2 });
    if (!info.isOK || !this.bot.canSteer) return;
    await this.bot.tap(button);
    await this.bot.followLesson();
  }
}
