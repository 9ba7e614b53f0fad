import { describe, expect, it } from 'vitest';
import { BULLET_DESIGNS } from '../../content/art/looks/bullets.ts';
import { EFFECT_LOOKS } from '../../content/art/looks/effects.ts';
import { EFFECT_NAMES, parseBulletModel } from '../../content/art/looks/names.ts';
import { bulletModels } from '../../content/tables/kit/bulletModels.ts';
import { HERO_SKILLS } from '../../content/tables/kit/heroSkills.ts';
import { RELICS } from '../../content/tables/kit/relics.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GConfig } from '../../src/base/events/GConfig.ts';
import { BulletManager } from '../../src/battle/combat/BulletManager.ts';
import { CptPowerChange } from '../../src/battle/effects/CptPowerChange.ts';
import { EffectHide } from '../../src/battle/effects/EffectHide.ts';
import { EffectManager } from '../../src/battle/effects/EffectManager.ts';
import { HitNum, MISS } from '../../src/battle/effects/HitNum.ts';
import { HitNumManager } from '../../src/battle/effects/HitNumManager.ts';
import { GMotionStreak } from '../../src/battle/particles/GMotionStreak.ts';
import { game } from '../../src/battle/running.ts';
import { engine } from '../../src/engine/index.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { startFight } from '../../tools/fight.ts';

const { AddGameEffect, PowerChange } = GD.OnMessage;
const PLACE = { x: 300, y: 200 };

const showing = () => engine.scene.getComponentInChildren(EffectManager)!.additiveEff.children;
const numberAt = (text: string | number, isCritical = false) =>
  HitNumManager.addHitNum(text, PLACE, null, isCritical)!.getComponent(HitNum)!;

it('every look is used, and no two skills of heroes or relics share one', () => {
  const used = new Set(bulletModels().map((model) => parseBulletModel(model).look));
  expect([...used].sort()).toEqual(Object.keys(BULLET_DESIGNS).sort());
  const skills = [...Object.values(HERO_SKILLS).flat(), ...RELICS.map(({ skill }) => skill)];
  const looks = skills.flatMap(({ bullets = [] }) => bullets.map(({ model }) => parseBulletModel(model).look));
  expect(looks.filter((look, index) => looks.indexOf(look) !== index)).toEqual([]);
});

describe('effects', () => {
  it('all end by themselves, and their nodes are used again', async () => {
    const fight = await startFight();
    for (const name of EFFECT_NAMES)
      if (!EFFECT_LOOKS[name].lasts) GConfig.emitEvent(AddGameEffect, name, PLACE, false, 30, 2);
    await fight.until(() => showing().some(({ name }) => name === 'eft_summon'));
    const summon = showing().find(({ name }) => name === 'eft_summon');
    expect(summon).toMatchObject({ ...PLACE, angle: 30, scaleY: 2 });
    await fight.until(() => showing().some(({ name }) => name === 'eft_thunder'), 0.2);
    await fight.play(2);
    expect(showing()).toEqual([]);
    GConfig.emitEvent(AddGameEffect, 'eft_summon');
    expect(showing()[0]).toBe(summon);
    expect(summon).toMatchObject({ ...PLACE, angle: 0, scaleY: 1 });
  });

  it('switched off leave out hits and trails, but not the rest', async () => {
    const fight = await startFight({ heroes: [100] });
    GRecord.setEffectSetting(false);
    GConfig.emitEvent(AddGameEffect, 'eft_hit_1', PLACE);
    GConfig.emitEvent(AddGameEffect, 'eft_summon', PLACE);
    await fight.play(0.1);
    expect(showing().map(({ name }) => name)).toEqual(['eft_summon']);
    await fight.addFoe(3, { offset: { x: 300, y: 0 }, hp: 1e6 });
    await fight.until(() => engine.scene.getComponentInChildren('Bullet'));
    await fight.play(0.05);
    expect(engine.scene.getComponentInChildren(GMotionStreak)).toBeNull();
  });

  it('switched off and on again show whole, those that are there and those that are used again', async () => {
    const fight = await startFight();
    const [hero] = fight.heroes;
    const fire = await hero.showEff('bfl_fire');
    const { node } = fire!.getComponentInChildren(EffectHide)!;
    const isShowingAfter = async (isOn: boolean) => {
      GRecord.setEffectSetting(isOn);
      await fight.play(0.1);
      return node.activeInHierarchy && node.opacity > 0;
    };
    expect([await isShowingAfter(false), await isShowingAfter(true), await isShowingAfter(false)]).toEqual([
      false,
      true,
      false,
    ]);
    hero.hideEff('bfl_fire');
    expect(await hero.showEff('bfl_fire')).toBe(fire);
    expect(await isShowingAfter(true)).toBe(true);
  });

  it('numbers and clips do not change the outcome of a seeded fight', async () => {
    const outcome = async (isOn: boolean) => {
      const fight = await startFight({ heroes: [20, 80, 240], level: 30 });
      engine.isWatched = isOn;
      GRecord.setEffectSetting(isOn);
      GRecord.setHitNumSetting(isOn);
      for (const id of [1, 2, 3]) await fight.addFoe(id, { offset: { x: 200, y: id * 60 }, level: 20, hp: 1e6 });
      await fight.play(15);
      return [...fight.heroes, ...fight.foes].map(({ hp, node }) => [hp, node.x, node.y]);
    };
    expect(await outcome(false)).toEqual(await outcome(true));
  });
});

it('a mark on the ground stops filling while the battle is halted', async () => {
  const fight = await startFight();
  engine.isWatched = true;
  const boss = await fight.addFoe(21, { offset: { x: 380, y: 0 }, hp: 1e9, level: 1 });
  boss.skCounts[2] = 99;
  const findMark = () => BulletManager.bullets.find(({ data }) => parseBulletModel(data.model).look === 'mark');
  await fight.until(findMark);
  const disc = findMark()!.node.find('layer0')!;
  await fight.play(0.2);
  const release = game.holdFight();
  await fight.play(0.05);
  const filled = disc.scale;
  await fight.play(0.5);
  expect(disc.scale).toBe(filled);
  release();
  await fight.play(0.2);
  expect(disc.scale).toBeGreaterThan(filled);
});

describe('a number', () => {
  it('rises, fades and comes back without the mark of its critical hit', async () => {
    const fight = await startFight();
    const first = numberAt(248, true);
    expect([first.digits.text, first.critMark.active]).toEqual(['248', true]);
    await fight.play(0.4);
    expect(first.node.y).toBe(PLACE.y + 50);
    expect(first.node.scale).toBeCloseTo(0.75, 1);
    await fight.play(0.15);
    expect(first.node.parent).toBeNull();
    expect(numberAt(1_234_567)).toBe(first);
    expect([first.digits.text, first.critMark.active, first.node.opacity]).toEqual(['1.2M', false, 255]);
  });

  it('stands apart from others that start with it, reads a miss as a word, and obeys the setting', async () => {
    await startFight();
    const numbers = [numberAt(1), numberAt(2), numberAt(MISS)];
    expect(new Set(numbers.map(({ digits }) => `${digits.node.x} ${digits.node.y}`)).size).toBe(3);
    expect([numbers[2].word.text, numbers[2].digits.text]).toEqual(['Miss', '']);
    GRecord.setHitNumSetting(false);
    expect(HitNumManager.addHitNum(5, PLACE)).toBeNull();
  });

  it('is left out of a crowd, unless it is a critical hit or a gain', async () => {
    await startFight();
    const crowd = Array.from({ length: 40 }, () => HitNumManager.addHitNum(5, PLACE));
    expect(crowd.filter(Boolean).length).toBeLessThan(15);
    expect(HitNumManager.addHitNum(9, PLACE, null, true)).not.toBeNull();
    expect(HitNumManager.addHitNum('+1', PLACE, GD.Color.GoldenChar)).not.toBeNull();
  });
});

it.each([
  [1000, 1250, '+250', '+0', GD.Color.GreenChar],
  [1250, 1000, '-250', '-0', GD.Color.RedChar],
  [1000, 1000, '-0', '-0', GD.Color.RedChar],
])('the power popup counts from %i to %i', async (before, now, first, last, colour) => {
  const fight = await startFight();
  await fight.play(2);
  GConfig.sceneOnStart(GD.View.SceneStage, []);
  GConfig.emitEvent(PowerChange, before, now);
  const { m_lbPower, m_lbChange, m_ndTagUp, node } = engine.scene.getComponentInChildren(CptPowerChange)!;
  expect([m_lbPower.text, m_lbChange.text, m_lbChange.color, m_ndTagUp.active]).toEqual([
    `${before}`,
    first,
    colour,
    now > before,
  ]);
  await fight.play(1.1);
  expect([m_lbPower.text, m_lbChange.text]).toEqual([`${now}`, last]);
  await fight.play(0.7);
  expect(node.isValid).toBe(false);
});
