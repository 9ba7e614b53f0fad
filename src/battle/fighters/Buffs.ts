import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { BuffData } from '../../base/tables/battle.ts';
import type { Role } from './Role.ts';

/** One application of a buff. Each stack expires by itself. */
export interface BuffStack {
  readonly id: number;
  /** Seconds left. */
  cd: number;
  /** Multiplies the buff's values. */
  readonly rate: number;
}

/** What a buff turns into with its last stack (`switchType`). */
const Switch = { End: 0, OtherBuff: 1, ReadySkill: 2 } as const;

/** In place of an effect's name: the frozen fighter is lifted into the air. */
const FLOAT = 'float';

const STATUS_EFFECTS = ['bfl_blood', 'bfl_poison', 'bfl_fire', 'bfl_freeze', 'bfl_stun'];

/** The buffs on one fighter: their stacks, timers and effects. What their values do is up to the fighter. */
export class Buffs {
  /** The stacks of each active buff, oldest first. No list is empty. */
  readonly stacks = new Map<number, BuffStack[]>();

  constructor(private readonly owner: Role) {}

  add(id: number, rate: number, durationFactor: number): void {
    const row = DBManager.getBuffData(id);
    const count = this.stacks.get(id)?.length ?? 0;
    if (!row || count >= row.max) return;
    if (count === row.max - 1 && row.switchType >= Switch.End) this.switchOver(row);
    else this.stack(row, rate, row.duration * durationFactor);
  }

  /** Takes back all stacks of a buff. */
  remove(id: number): void {
    const stacks = this.stacks.get(id);
    const row = DBManager.getBuffData(id);
    if (!stacks || !row) return;
    this.stacks.delete(id);
    for (const stack of stacks) this.takeBack(row, stack);
    this.owner.hideEff(row.prefab);
  }

  clear(onlyRemovable: boolean): void {
    for (const id of [...this.stacks.keys()]) {
      if (!onlyRemovable || DBManager.getBuffData(id)?.remove) this.remove(id);
    }
    for (const name of STATUS_EFFECTS) this.owner.hideEff(name);
  }

  /** What all running stacks add to an attribute. */
  sumOf(prop: GD.Prop): number {
    let sum = 0;
    for (const [id, stacks] of this.stacks) {
      const row = DBManager.getBuffData(id);
      const value = row?.values[row.props.indexOf(prop)] ?? 0;
      for (const { rate } of stacks) sum += value * rate;
    }
    return sum;
  }

  countDown(seconds: number): void {
    if (this.stacks.size === 0) return;
    for (const stacks of this.stacks.values()) {
      let expired = false;
      for (const stack of stacks) {
        stack.cd -= seconds;
        if (stack.cd <= 0) expired = true;
      }
      if (expired) this.expire(stacks);
    }
  }

  private stack(row: BuffData, rate: number, seconds: number): void {
    const { owner } = this;
    const stacks = this.stacks.get(row.id) ?? [];
    if (stacks.length === 0) {
      this.stacks.set(row.id, stacks);
      if (row.prefab !== 'null' && row.prefab !== FLOAT) owner.showEff(row.prefab, true, { x: 0, y: 0 });
    }
    stacks.push({ id: row.id, cd: seconds, rate });
    row.props.forEach((prop, index) => {
      owner.addBuffProp(prop, row.values[index] * rate);
      if (prop === GD.Prop.Freeze && row.prefab === FLOAT) owner.floatingAnim(seconds);
    });
  }

  private switchOver(row: BuffData): void {
    this.remove(row.id);
    if (row.switchType === Switch.OtherBuff) this.owner.addBuff(row.switchValue);
    else if (row.switchType === Switch.ReadySkill) this.owner.buff2Skill(row.switchValue);
  }

  private expire(stacks: BuffStack[]): void {
    const { id } = stacks[0];
    const row = DBManager.getBuffData(id);
    const running = stacks.filter((stack) => stack.cd > 0);
    if (!row || running.length === 0) {
      this.remove(id);
      return;
    }
    this.stacks.set(id, running);
    for (const stack of stacks) if (stack.cd <= 0) this.takeBack(row, stack);
  }

  private takeBack(row: BuffData, { rate }: BuffStack): void {
    for (const [index, prop] of row.props.entries()) this.owner.removeBuffProp(prop, row.values[index] * rate);
  }
}
