import { beforeEach, expect, test } from 'vitest';
import { Buff } from '../../../content/tables/kit/buffs.ts';
import { GD } from '../../../src/base/define/GD.ts';
import type { Enemy } from '../../../src/battle/enemies/Enemy.ts';
import type { Fight } from '../../../tools/fight.ts';
import { delayNextLoad, FULL_HP, startArena } from './arena.ts';

let fight: Fight;
let foe: Enemy;

const stacksOf = (id: number) => foe.buffMap.get(id)?.length ?? 0;
const isShowing = (effect: string) => foe.effNode?.children.some(({ name, active }) => name === effect && active);

// The foe stands too far away to notice the team.
beforeEach(async () => {
  ({ fight } = await startArena());
  foe = await fight.addFoe(1, { offset: { x: 0, y: 700 }, hp: FULL_HP });
});

test('stacks expire one by one, a full buff is not refreshed, and the effect goes with the last', async () => {
  const states = [];
  for (let i = 0; i < 7; i++) {
    if (i < 4) foe.addBuff(Buff.Burn, i + 1);
    await fight.play(0.5);
    states.push([foe.hurtDmg / 15, isShowing('bfl_fire')]);
    await fight.play(0.5);
  }
  expect(states.map(([rates]) => rates)).toEqual([1, 3, 6, 6, 5, 3, 0]);
  expect(states.map(([, shown]) => shown)).toEqual([true, true, true, true, true, true, false]);
});

test('damage over time ticks at once and then every second', async () => {
  foe.addBuff(Buff.Sting, 4);
  await fight.play(0.1);
  expect(FULL_HP - foe.hp).toBe(100);
  await fight.play(4);
  expect(FULL_HP - foe.hp).toBe(300);
});

test('the last stack of a chill turns into a freeze', () => {
  for (let i = 0; i < 3; i++) foe.addBuff(Buff.Chill);
  expect([stacksOf(Buff.Chill), foe.hasBuffType(GD.BuffType.Freeze), foe.isFreeze]).toEqual([0, true, true]);
});

test('a lift drops the figure again, and overlapping freezes end with the last', async () => {
  const rest = foe.drawNode?.y ?? 0;
  foe.addBuff(Buff.Lift);
  foe.addBuff(Buff.Freeze);
  await fight.play(0.4);
  expect(foe.drawNode?.y).toBeCloseTo(rest + 100, 0);
  await fight.play(0.6);
  expect(foe.drawNode?.y).toBeCloseTo(rest);
  expect([foe.hasBuff(Buff.Lift), foe.isFreeze]).toEqual([false, true]);
  await fight.play(0.6);
  expect(foe.isFreeze).toBe(false);
});

test('a cleanse takes back only removable buffs', async () => {
  for (const id of [Buff.Poison, Buff.Stun, Buff.Cracked]) foe.addBuff(id);
  foe.clearBuff(true);
  await fight.play(0.1);
  expect([foe.hurtDmg, foe.isFreeze, foe.dmgReduction]).toEqual([0, false, -20]);
  expect(['bfl_poison', 'bfl_stun', 'bfl_cracked'].map(isShowing)).toEqual([false, false, true]);
});

test('an effect that arrives after its buff has ended stays off, and serves the next time', async () => {
  delayNextLoad();
  foe.addBuff(Buff.Poison);
  foe.clearBuff();
  await fight.play(0.1);
  expect(isShowing('bfl_poison')).toBe(false);
  foe.addBuff(Buff.Poison);
  expect(foe.effNode?.children.filter(({ name }) => name === 'bfl_poison').map(({ active }) => active)).toEqual([true]);
});

test('a hit flashes and shows the bar for a while; only the killing hit reports a kill', async () => {
  expect(foe.reduceHp(FULL_HP / 4)).toBe(false);
  await fight.play(0.1);
  expect([foe.drawNode?.tint, foe.hpBar?.node.active, foe.hpBar?.bar.progress]).toEqual([GD.Color.Red, true, 0.75]);
  await fight.play(3);
  expect([foe.drawNode?.tint, foe.hpBar?.node.active]).toEqual([0xffffff, false]);
  expect([foe.reduceHp(FULL_HP), foe.reduceHp(FULL_HP)]).toEqual([true, false]);
  foe.addBuff(Buff.Burn);
  expect(stacksOf(Buff.Burn)).toBe(0);
});

test('a pause holds buffs and stealth', async () => {
  foe.addBuff(Buff.Stun);
  foe.startStealth(1);
  foe.onGamePause();
  await fight.play(2);
  expect([foe.isFreeze, foe.drawNode?.active]).toEqual([true, false]);
  foe.onGameResume();
  await fight.play(1.1);
  expect([foe.isFreeze, foe.drawNode?.active]).toEqual([false, true]);
});
