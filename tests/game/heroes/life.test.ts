import { describe, expect, test, vi } from 'vitest';
import { Buff } from '../../../content/tables/kit/buffs.ts';
import { GEAR_TIERS, gearId } from '../../../content/tables/kit/gearIds.ts';
import { WEAPONS } from '../../../content/tables/kit/things.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { HeroKind } from '../../../src/battle/director/HeroKind.ts';
import { EffectManager } from '../../../src/battle/effects/EffectManager.ts';
import { BodyTag } from '../../../src/battle/heroes/BodyTag.ts';
import { Hero } from '../../../src/battle/heroes/Hero.ts';
import { summon } from '../../../src/battle/heroes/summons.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { AssetType, assets, Collider, Label, Sprite } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { startFight } from '../../../tools/fight.ts';

const [MARROW, PIP, FEN, NAN_EMBER, MIRELLE] = [0, 10, 100, 180, 220];
const STUMPLING = 3;
const TWO_DRIPS = 3;
/** A maze with two stages. */
const TWO_STAGES = 10;

async function pair() {
  const fight = await startFight({ heroes: [PIP, FEN], level: 10 });
  return { fight, hero: fight.heroes[0], mate: fight.heroes[1] };
}

describe('falling', () => {
  test.each([
    [1, 30],
    [0.5, 15],
  ])('at revive rate %d a hero lies for %d seconds and is then protected for one', async (rate, seconds) => {
    const { fight, hero } = await pair();
    Hero.reviveRate = rate;
    expect([hero.reduceHp(1e6), hero.reduceHp(1e6)]).toEqual([true, false]);
    expect(hero.look.reviveBar.active).toBe(true);
    expect(await fight.until(() => hero.isAlive(), 31)).toBeCloseTo(seconds, 1);
    hero.reduceHp(1e6);
    expect(hero.hp).toBe(hero.hpMax);
    await fight.play(1.1);
    expect(hero.reduceHp(1e6)).toBe(true);
  });

  test('in a maze a fallen hero disappears after five seconds, and can be woken even on the next stage', async () => {
    const fight = await startFight({ map: 0, heroes: [NAN_EMBER, PIP], level: 10 });
    const [healer, hero] = fight.heroes;
    const isSeen = () => [hero.drawNode?.activeInHierarchy, hero.shadow?.activeInHierarchy];
    game.enterMazeMap(TWO_STAGES, { continuousMaze: TWO_STAGES });
    await fight.transition();
    healer.invincibleCD = 1e6;
    healer.startFreeze();
    hero.invincibleCD = 0;
    hero.reduceHp(1e6);
    expect(await fight.until(() => !isSeen()[0])).toBeCloseTo(5, 1);
    game.changeMazeMap(TWO_STAGES, 1);
    await fight.transition();
    await fight.play(26);
    expect([hero.isAlive(), ...isSeen(), hero.look.reviveBar.active]).toEqual([false, false, false, false]);

    // The foes have pushed the frozen healer about.
    healer.node.position = { x: hero.node.x - 60, y: hero.node.y };
    healer.stopFreeze();
    healer.callScriptAttackGM(2);
    await fight.until(() => hero.isAlive(), 3);
    expect(isSeen()).toEqual([true, true]);
  });

  test('closing the roster refills the living, not the fallen', async () => {
    const { hero, mate } = await pair();
    hero.reduceHp(1e6);
    mate.reduceHp(10);
    GConfig.emitEvent(GD.OnMessage.ChangeView, GD.View.SceneStage, GD.View.ViewHeroList);
    expect([hero.isAlive(), mate.hp]).toEqual([false, mate.hpMax]);
  });

  test('a revive skill waits until somebody is down', async () => {
    const { heroes } = await startFight({ heroes: [NAN_EMBER, PIP], level: 10 });
    heroes[0].skills.ready(2);
    expect(heroes[0].attacks.chooseSlot()).toBe(0);
    heroes[1].reduceHp(1e6);
    expect(heroes[0].attacks.chooseSlot()).toBe(2);
  });
});

describe('buffs', () => {
  test('a shield takes hits first, and only a stronger one fills it up', async () => {
    const { fight, hero } = await pair();
    hero.addBuff(Buff.Shield, 0.5);
    hero.addBuff(Buff.Shield, 0.25);
    hero.reduceHp(20);
    expect([hero.shieldHp, hero.hp]).toEqual([40, hero.hpMax]);
    await fight.play(4);
    hero.addBuff(Buff.Shield, 1);
    await fight.play(4);
    hero.reduceHp(150);
    expect([hero.shieldHp, hero.hp]).toEqual([0, hero.hpMax - 30]);
  });

  test.each([0.5, 0.2])('a shield begins its time anew with one of strength %d', async (rate) => {
    const { fight, hero } = await pair();
    hero.addBuff(Buff.Shield, 0.5);
    await fight.play(4);
    hero.addBuff(Buff.Shield, rate);
    await fight.play(4);
    expect(hero.shieldHp).toBe(60);
    await fight.play(2.1);
    expect(hero.shieldHp).toBe(0);
  });

  test('rates count twice, attack once, and all end with their buff', async () => {
    const { fight, hero } = await pair();
    const { attack, critical } = hero;
    hero.addBuff(Buff.Keen);
    hero.addBuff(Buff.Rally);
    hero.addBuff(Buff.Sturdy, 100);
    expect([hero.critical, hero.dmgReduction]).toEqual([critical + 16, 60]);
    expect(hero.attack).toBeCloseTo(attack * 1.2);
    await fight.play(6.1);
    expect(hero).toMatchObject({ attack, critical, dmgReduction: 0 });
  });

  test('each copy of a hero feels its own buffs, until they end or the copy leaves', async () => {
    const { fight, hero } = await pair();
    const copies = [hero, ...[1, 2].map(() => game.addHero(PIP, HeroKind.Temporary))];
    const { attack } = hero;
    const shares = () => copies.map((copy) => Math.round((100 * copy.attack) / attack));
    for (const copy of copies.slice(0, 2)) copy.addBuff(Buff.Rally);
    expect(shares()).toEqual([120, 120, 100]);
    copies[1].addBuff(Buff.Swift);
    copies[1].node.destroy();
    await fight.play(0.1);
    expect([heroMgr.moveBuffRate, ...shares()]).toEqual([0, 120, 100, 100]);
    MainHeroManager.curPresetIndex = 0;
    await fight.play(6);
    expect(shares()).toEqual([100, 100, 100]);
  });

  test('a freeze breaks the attack, and the hero fights on after the last one', async () => {
    const { fight, hero } = await pair();
    (await fight.addFoe(STUMPLING, { hp: 1e9 })).startFreeze();
    await fight.until(() => hero.attacks.isSkill);
    hero.addBuff(Buff.Dizzy);
    hero.addBuff(Buff.Freeze);
    expect(hero.attacks.isAttack).toBe(false);
    expect(await fight.until(() => hero.attacks.isAttack)).toBeCloseTo(1.5, 1);
    await fight.until(() => !hero.attacks.isAttack, 1);
  });

  test('only the strongest movement buff counts', async () => {
    const { hero, mate } = await pair();
    hero.addBuff(Buff.Swift);
    heroMgr.addBuff(Buff.Tailwind);
    hero.clearBuff();
    expect(mate.moveSpeed).toBeCloseTo(heroMgr.moveSpeed * 1.35);
    heroMgr.clearBuff();
    expect(mate.moveSpeed).toBe(heroMgr.moveSpeed);
  });

  test('stealth ends with the collider of the present state', async () => {
    const { fight, hero } = await pair();
    const tags = () => hero.node.getComponents(Collider).flatMap(({ enabled, tag }) => (enabled ? tag : []));
    hero.changeCollider(BodyTag.Working);
    hero.parseOrder_hide(0.5);
    await fight.play(0.2);
    expect([hero.invincible, tags()]).toEqual([true, []]);
    await fight.play(0.4);
    expect([hero.invincible, tags()]).toEqual([false, [BodyTag.Following, BodyTag.HitSurface]]);
  });
});

describe('temporary heroes', () => {
  test.each([
    ['a hero of the team', () => heroMgr.heros[0]],
    ['a guest', () => game.addSupportHero(MIRELLE, 30)],
  ])('the doubles of %s have its attributes', async (_, find) => {
    await startFight({ heroes: [MIRELLE], level: 10 });
    const mirelle = find();
    summon(mirelle, TWO_DRIPS);
    const double = heroMgr.tempHeros.at(-1)!;
    const numbers = ({ attack, hpMax, hp, skLv1, skLv2 }: Hero) => ({ attack, hpMax, hp, skLv1, skLv2 });
    expect(numbers(double)).toEqual(numbers(mirelle));
    mirelle.addBuff(Buff.Rally);
    expect(double.attack).toBe(mirelle.attack);
  });

  test('summoned ones never summon, and go when they fall or their time is up', async () => {
    const fight = await startFight({ heroes: [MIRELLE], level: 30 });
    const [mirelle] = fight.heroes;
    summon(mirelle, TWO_DRIPS);
    const [first, second] = heroMgr.tempHeros;
    expect(mirelle.getMates(9)).toEqual([]);
    first.skills.ready(2);
    expect(first.attacks.chooseSlot()).toBe(0);
    first.reduceHp(1e6);
    expect(heroMgr.tempHeros).toEqual([second]);
    expect(await fight.until(() => !second.isValid)).toBeCloseTo(12, 1);
    expect(heroMgr.tempHeros).toEqual([]);
  });

  test('a support hero fights at its own level and shares no buffs with its twin in the team', async () => {
    const fight = await startFight({ heroes: [PIP] });
    const [twin] = fight.heroes;
    const { attack } = twin;
    const helper = game.addSupportHero(PIP, 30);
    helper.addBuff(Buff.Rally);
    expect([helper.attack, twin.attack]).toEqual([expect.closeTo(11 + 29 * 2.6, 0), attack]);
    twin.startFreeze();
    const foe = await fight.addFoe(STUMPLING, { hp: 1e9 });
    await fight.until(() => foe.hp < 1e9, 3);
  });
});

describe('looks', () => {
  test('what heroes say on a map is not heard on the next one', async () => {
    const { fight, hero, mate } = await pair();
    mate.speak('Hello');
    hero.reduceHp(1e6);
    await fight.play(0.5);
    const talk = hero.effNode!.find('hero_talk')!;
    expect([talk.active, mate.balloon?.isValid]).toEqual([true, true]);
    const isSilent = vi.fn(() => !talk.active && mate.balloon === null);
    GConfig.onEvent(GD.OnMessage.MapChange, isSilent, fight);
    game.backMainMap();
    await fight.transition();
    expect(isSilent).toHaveReturnedWith(true);
  });

  test('the hand shows the gear, the own weapon without one, and the exclusive weapon while its look is on', async () => {
    const fight = await startFight({ heroes: [MARROW] });
    const [hero] = fight.heroes;
    const held = async (equipId: number) => {
      hero.initWeapon(equipId);
      await fight.play(0.1);
      return hero.look.weapon?.getComponentInChildren(Sprite)?.frame;
    };
    const picture = (name: string) => assets.get(`texture/game/hero/${name}`, AssetType.Frame) ?? name;
    const gear = gearId(GEAR_TIERS[1], 0, 0, GD.Rare.White);
    expect(await held(gear)).toBe(picture(WEAPONS[0][1]));
    expect(await held(1)).toBe(picture('rolling_pin'));
    vi.spyOn(GRecord, 'getExWeaponInfo').mockReturnValue([MARROW, 0, 0, 1, 0, 0, 0, 0, 0]);
    expect(await held(gear)).toBe(picture('rolling_pin'));
  });

  test('a full store is mentioned once a minute, by somebody who lives, and not while effects are off', async () => {
    const { fight, hero, mate } = await pair();
    await fight.play(2.1);
    hero.reduceHp(1e6);
    heroMgr.showResBalloon(GD.ItemId.Coin);
    heroMgr.showResBalloon(GD.ItemId.Wood);
    expect(mate.balloon?.getComponentInChildren(Label)?.text).toBe('No room for more wood!');
    await fight.play(2.1);
    heroMgr.showResBalloon(GD.ItemId.Wood);
    expect(mate.balloon).toBeNull();
    await fight.play(58);
    heroMgr.showResBalloon(GD.ItemId.Crystal);
    expect(hero.balloon).not.toBeNull();
    EffectManager.effSwitch = false;
    mate.speak('Hello');
    expect(mate.balloon).toBeNull();
  });
});
