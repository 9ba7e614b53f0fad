import { polar } from '../../src/battle/fighters/geometry.ts';
import { Fight } from '../../src/dev/Fight.ts';
import type { Game } from '../../src/dev/startGame.ts';
import { GRecord } from '../../src/record/GRecord.ts';

const LARGEST_FIGHT = { heroes: [10, 20, 30, 40, 50, 60, 70, 80, 90, 100], foes: 35 };
export const USUAL_FIGHT = { heroes: [10, 20, 30, 40, 50], foes: 8 };

const HERO_LEVEL = 30;
/** Ordinary foes of three worlds and an elite: every way of attacking is among them. */
const FOE_IDS = [1, 2, 3, 101, 102, 103, 201, 202, 203, 11];
/** Enough to use their skills before they fall. In the largest fight about one falls every second. */
const FOE_HP = 2500;
const FOE_DISTANCE = 380;
/** Degrees from one foe to the next, so that they come from all sides. */
const TURN = 137;

/** Heroes with relics against foes who are replaced as they fall. */
export class EndlessFight {
  /** How many foes have come so far. */
  arrivals = 0;

  private constructor(
    readonly fight: Fight,
    private readonly foes: number,
  ) {}

  static async start(run: Game, { heroes, foes } = LARGEST_FIGHT): Promise<EndlessFight> {
    const prepare = () => {
      for (const [relic, hero] of heroes.entries()) GRecord.setRemainsHero(relic, hero);
    };
    return new EndlessFight(await Fight.start(run, { heroes, level: HERO_LEVEL, prepare }), foes);
  }

  /** Replaces the fallen foes and heals the team. Due several times a second. */
  async replenish(): Promise<void> {
    const { fight } = this;
    for (const hero of fight.heroes) hero.hp = hero.hpMax;
    for (let missing = this.foes - fight.foes.length; missing > 0; missing--) {
      const offset = polar({ x: 0, y: 0 }, TURN * this.arrivals, FOE_DISTANCE);
      await fight.addFoe(FOE_IDS[this.arrivals++ % FOE_IDS.length], { offset, hp: FOE_HP });
    }
  }

  async play(seconds: number): Promise<void> {
    for (let quarters = Math.round(4 * seconds); quarters > 0; quarters--) {
      await this.replenish();
      await this.fight.play(0.25);
    }
  }
}
