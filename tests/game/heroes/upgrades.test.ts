import { beforeEach, expect, test, vi } from 'vitest';
import heroes from '../../../content/tables/HeroData.ts';
import { plainAttack } from '../../../content/tables/kit/plainAttacks.ts';
import { range } from '../../../content/tables/kit/range.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import type { Hero } from '../../../src/battle/heroes/Hero.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { MainRemainsManager } from '../../../src/record/heroes/MainRemainsManager.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { startFight } from '../../../tools/fight.ts';

const ATTACKS = 1000;
/** Seconds until the next attack. They are never the same for long: heroes walk, and some clips are longer. */
const paceOf = (attack: number) => 1.7 + 0.6 * Math.sin(attack ** 2);

beforeEach(async () => {
  await startFight({ heroes: heroes.rows.flatMap(({ id, heroType }) => (heroType ? [] : id)), level: 10 });
  // Somebody always has to be woken, and nobody is summoned.
  vi.spyOn(heroMgr, 'getReviveHeros').mockReturnValue([heroMgr.heros[0]]);
  vi.spyOn(DBManager, 'getSummonData').mockReturnValue(null);
});

/** What a hero fires in a long fight, and how often from which slot: with a quick weapon and with a heavy one. */
const fights = (hero: Hero) => [1, 2].map((tier) => fight(hero, plainAttack(hero.dbData.type, tier)));

function fight(hero: Hero, plain: number) {
  const { skills, attacks } = hero;
  hero.clearBuff();
  hero.initSkill(plain);
  const uses = skills.skIds.map(() => 0);
  const fired = new Set<string>();
  for (let attack = 0; attack < ATTACKS; attack++) {
    skills.cool(Math.max(skills.skCDs[0], paceOf(attack)));
    const slot = attacks.chooseSlot();
    attacks.curSkIdx = slot;
    attacks.fire(false);
    uses[slot]++;
    const { skId, per, shot, bltNum } = hero.shooter!;
    if (skills.skill(slot)!.sId < 0) fired.add(`${skId}: ${per}% ${shot} x ${bltNum}`);
  }
  return { uses, fired: [...fired] };
}

/** The steps, from 1 on, after which one of the things that `look` lists is still the same. */
function unfelt(steps: number, gain: (step: number) => void, look: () => readonly unknown[]): number[] {
  const seen = range(0, steps).map((step) => {
    gain(step);
    return look().map((thing) => JSON.stringify(thing));
  });
  return range(1, steps).filter((step) => seen[step].some((thing, index) => thing === seen[step - 1][index]));
}

test('each attribute that talents, levels and gear raise is felt', () => {
  const strength = () => [
    GRecord.getTeamSize(),
    heroMgr.moveSpeedRate,
    heroMgr.heros.map((hero) => [
      ...[hero.attack, hero.hpMax, hero.critical, hero.critDmg, hero.skillSpd, hero.bossDmg],
      ...[hero.absorbPer, hero.recoverPer, hero.dodge, hero.dmgReduction],
    ]),
  ];
  const grouped = (gear: readonly { prop: readonly number[] }[]) =>
    rowsOf('EquipPropData').filter(({ group }) => gear.some(({ prop }) => prop.includes(group)));
  const talents = [...rowsOf('TalentTopData'), ...rowsOf('TalentBottomData')];
  const ofLevels = rowsOf('HeroLvPropData').flatMap(({ prop }) => prop);
  const ofTeam = [
    ...talents.map(({ proId }) => proId),
    ...grouped(rowsOf('TreeEquipData')).map(({ propId }) => propId),
    ...ofLevels.filter((id) => MainHeroManager.isAll(id)),
  ];
  const ofHero = [
    ...grouped([...rowsOf('EquipData'), ...rowsOf('RemainsEquipData')]).map(({ propId }) => propId),
    ...rowsOf('ExclusiveWeaponProp').map(({ prop }) => prop),
    ...ofLevels.filter((id) => !MainHeroManager.isAll(id) && !MainHeroManager.isSet(id)),
  ];
  const isIdle = (raise: () => void) => {
    const before = JSON.stringify(strength());
    raise();
    return JSON.stringify(strength()) === before;
  };
  const raiseTeam = (id: number) => {
    MainHeroManager.changeAllProp(id, 1);
    MainHeroManager.calcAllHeroProp();
  };
  const raiseHero = (id: number) => MainHeroManager.changeHeroTempPropById(heroMgr.heros[0].id, id, 1, true);
  expect([...new Set(ofTeam)].filter((id) => isIdle(() => raiseTeam(id)))).toEqual([]);
  expect([...new Set(ofHero)].filter((id) => isIdle(() => raiseHero(id)))).toEqual([]);
});

test('each trait of an exclusive weapon is felt, and that of level 40 readies the second skill sooner', () => {
  const owners = heroMgr.heros.filter(({ id }) => DBManager.getExclusiveWeaponData(id));
  const idle = owners.map((hero) => {
    const raise = (trait: number) => {
      GRecord.gameRecord.exWeapon = [[hero.id, 0, 10 * trait, 0, 0, 0, 0, 0, 0]];
      MainHeroManager.calcHeroAllProp(hero.id);
    };
    const traits = unfelt(5, raise, () => fights(hero).map((fired) => [hero.attack, hero.hpMax, fired]));
    const [before, after] = [3, 4].map((trait) => {
      raise(trait);
      return fights(hero).map(({ uses }) => uses[2]);
    });
    return [hero.dbData.model, traits, after.every((uses, weapon) => uses > before[weapon])];
  });
  expect(idle).toEqual(owners.map(({ dbData }) => [dbData.model, [], true]));
});

test('each star of a skill is felt', () => {
  const idle = heroMgr.heros.flatMap((hero) =>
    (['skLv1', 'skLv2'] as const).map((skill) => {
      const level = vi.spyOn(hero, skill, 'get');
      return unfelt(
        3,
        (stars) => level.mockReturnValue(stars),
        () => fights(hero),
      );
    }),
  );
  expect(idle.flat()).toEqual([]);
});

test('each part of a relic is felt, also beside three others like it', () => {
  const [hero] = heroMgr.heros;
  const fire = () => {
    hero.initRelic(hero.relic!.id);
    const relic = hero.relic!;
    const volleys = range(1, ATTACKS).filter((attack) => {
      relic.curCD = Math.max(0, relic.curCD - paceOf(attack));
      relic.countSkill();
      return relic.curCount === 0;
    });
    return [[relic.shooter!.per, volleys.length]];
  };
  const idle = rowsOf('RemainsEquipData').flatMap(({ id, remains, skiKey, skiVal }) =>
    skiKey.flatMap((column, index) => {
      hero.initRelic(remains);
      const upgrades = MainRemainsManager.getSkillUpgradeMap(remains);
      const wear = (parts: number) => upgrades.set(column, parts * skiVal[index]);
      const unfeltParts = unfelt(4, wear, fire);
      upgrades.clear();
      return unfeltParts.map((parts) => `${parts} x ${column} of ${id}`);
    }),
  );
  expect(idle).toEqual([]);
});
