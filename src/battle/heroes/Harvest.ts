import { GD } from '../../base/define/GD.ts';
import { calcAddition } from '../../base/utils/tools/numbers.ts';
import { isValid } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { Collection } from '../drops/Collection.ts';
import { playFightSound } from '../effects/playFightSound.ts';
import { angleTo } from '../fighters/geometry.ts';
import type { Hero } from './Hero.ts';
import { HeroAnim } from './HeroAnim.ts';

const SWING_SECONDS = 1;
/** From the start of a swing to its hit. */
const HIT_DELAY = 0.5;
const SWING_DAMAGE = 1;

/** The advanced talents that speed up harvesting, and the drop tables that each applies to. */
const TALENTS = [
  { talent: 164, firstDrop: 2010, lastDrop: 2029 },
  { talent: 165, firstDrop: 2030, lastDrop: 2049 },
];

/** What one swing takes from a collection with this drop table. */
export function swingDamage(dropId: number, talentPercent: (talent: number) => number): number {
  const match = TALENTS.find(({ firstDrop, lastDrop }) => dropId >= firstDrop && dropId <= lastDrop);
  return calcAddition(SWING_DAMAGE, match ? talentPercent(match.talent) : 0);
}

/** A hero chopping a tree or breaking ore: one swing a second until it is gone. */
export class Harvest {
  targetCollection: Collection | null = null;
  private collectCD = 0;

  constructor(private readonly hero: Hero) {}

  get isCollect(): boolean {
    return this.targetCollection !== null;
  }

  start(collection: Collection): void {
    this.targetCollection = collection;
    this.collectCD = 0;
  }

  runCollect(seconds: number): void {
    const { hero, targetCollection: collection } = this;
    if (this.collectCD > 0) {
      this.collectCD -= seconds;
    } else if (isValid(collection) && collection.isAlive()) {
      this.collectCD = SWING_SECONDS;
      hero.look.play(collection.collectAnim);
      hero.updateFace(angleTo(hero.node, collection.node));
      hero.scheduleOnce(this.hit, HIT_DELAY);
    } else {
      this.stop();
    }
  }

  /** A swing that has not landed yet is lost. */
  stop(): void {
    if (!this.targetCollection) return;
    this.targetCollection = null;
    this.hero.unschedule(this.hit);
  }

  private readonly hit = (): void => {
    const collection = this.targetCollection;
    if (isValid(collection) && collection.isAlive()) {
      collection.reduceHp(swingDamage(collection.dropId, (talent) => GRecord.getTalentAdvValue(talent)));
      playFightSound(collection.collectAnim === HeroAnim.COLLECT1 ? GD.SoundName.Tree : GD.SoundName.Mine);
    }
    if (!isValid(collection) || !collection.isAlive()) this.stop();
  };
}
