// What the values of a buff do to a hero.
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { heroMgr } from '../running.ts';
import type { Hero } from './Hero.ts';

const { Prop } = GD;

interface Effect {
  add(hero: Hero, value: number): void;
  remove?(hero: Hero, value: number): void;
}

/** The attributes that do more than change a number. */
export const BUFF_EFFECTS: Readonly<Record<number, Effect>> = {
  [Prop.Hurt]: { add: (hero, value) => hero.addHurtDmg(value), remove: (hero, value) => hero.removeHurtDmg(value) },
  [Prop.Freeze]: { add: (hero) => hero.startFreeze(), remove: (hero) => hero.stopFreeze() },
  [Prop.ClearDebuff]: { add: (hero) => hero.clearBuff(true) },
  [Prop.ShieldHp]: {
    add(hero, value) {
      hero.shieldHp = value;
    },
    remove(hero) {
      hero.shieldHp = 0;
    },
  },
  [Prop.ClearSk2CD]: {
    add({ skills }) {
      skills.clearCooldown(0);
      skills.clearCooldown(2);
    },
  },
  [Prop.BigNode]: { add: (hero, value) => hero.look.grow(value), remove: (hero, value) => hero.look.grow(1 / value) },
  [Prop.AllMoveRate]: {
    add: (_hero, value) => heroMgr.addBuffProp(Prop.MoveRate, value),
    // The leader may be gone first when the scene ends.
    remove: (_hero, value) => heroMgr?.removeBuffProp(Prop.MoveRate, value),
  },
};

export const isShield = (buffId: number): boolean => DBManager.getBuffData(buffId)?.type === GD.BuffType.Shield;
