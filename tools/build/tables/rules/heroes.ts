import { GD } from '../../../../src/base/define/GD.ts';
import type { Checker } from '../Checker.ts';
import { BUILDS, isAligned, isEverywhere, rises } from './kit.ts';

const { Prop, Rare } = GD;
const STARTER = 10;
const LEVELS_OF_SKILLS = 3;
/** Drops that hold the heroes of the pub, white to red, and those who offer help. */
const PUB_DROPS = [100, 101, 102, 103, 104];
const SUPPORT_DROPS = [122, 123];
const FRUIT_DROPS = [710, 711, 712, 713];
/** The team screen names the levels for further places from the fifth on. */
const FIRST_TEAM = 4;
const LARGEST_TEAM = 10;

export function checkHeroes(check: Checker): void {
  const starter = check.row('HeroData', STARTER);
  check.whole(
    'HeroData',
    'every player starts with hero 10, so every build has it, also while it is under review',
    !!starter && isEverywhere(starter) && starter.isPV && starter.heroType === 0,
  );
  check.each(
    'HeroData',
    'skills 1 and 2 need three levels each',
    ({ skills1, skills2 }) => skills1.length === LEVELS_OF_SKILLS && skills2.length === LEVELS_OF_SKILLS,
  );
  const offered = (id: number, build: number) => {
    const hero = check.row('HeroData', id);
    return !!hero && hero.isPV && hero.channel.includes(build);
  };
  for (const id of [...PUB_DROPS, ...SUPPORT_DROPS, ...FRUIT_DROPS]) {
    const drop = check.row('DropData', id);
    const heroOf = (entry: number) =>
      FRUIT_DROPS.includes(id) ? (check.row('TreeEquipData', entry)?.heroId ?? -1) : entry;
    if (drop && !BUILDS.every((build) => drop.resId.some((entry) => offered(heroOf(entry), build)))) {
      check.fault(drop, 'every build needs at least one hero in it, also while it is under review');
    }
  }
  for (const [rare, id] of PUB_DROPS.entries()) {
    const drop = check.row('DropData', id);
    if (drop && !drop.resId.every((hero) => check.row('HeroData', hero)?.rare === rare)) {
      check.fault(drop, `all its heroes have the rarity ${rare}; the pub offers no rainbow ones`);
    }
  }
  const firstOffers = check.list('PUB_LIST');
  check.whole(
    'DbConstArray',
    'PUB_LIST holds three different heroes for each of the first offers, whom every build has',
    firstOffers.length % 3 === 0 &&
      firstOffers.every((hero, index) => {
        const batch = firstOffers.slice(index - (index % 3), index - (index % 3) + 3);
        return batch.filter((other) => other === hero).length === 1 && BUILDS.every((build) => offered(hero, build));
      }),
  );

  // A skill without a row for its level leaves the slot empty: levels and fruits together must not go beyond.
  const fruits = Math.max(0, ...check.rows('TreeEquipData').map(({ skLv }) => skLv)) * check.number('HERO_SKILL_COUNT');
  check.each(
    'HeroLvPropData',
    'its lists run side by side, and the levels ascend',
    ({ lv, prop, value, desc }) => isAligned(lv, prop, value, desc) && rises(lv),
  );
  check.each(
    'HeroLvPropData',
    'level 1 gives Skill1Lv 1, or there is no skill 1',
    ({ lv, prop, value }) => lv[0] === 1 && prop[0] === Prop.Skill1Lv && value[0] === 1,
  );
  check.each('HeroLvPropData', 'skill 2 never gets a fourth level, not even from a fruit', ({ prop, value }) =>
    prop.every((id, index) => id !== Prop.Skill2Lv || value[index] + fruits <= LEVELS_OF_SKILLS),
  );
  check.each('HeroLvPropData', 'a skill has levels 1 to 3', ({ prop, value }) =>
    prop.every((id, index) => id !== Prop.Skill1Lv || (value[index] >= 1 && value[index] <= LEVELS_OF_SKILLS)),
  );

  check.whole('Property', 'the rows ascend', rises(check.rows('Property').map(({ id }) => id)));
  check.each(
    'Property',
    'only the skill levels 12 and 13 replace their old value',
    ({ id, isSet }) => isSet === (id === Prop.Skill1Lv || id === Prop.Skill2Lv),
  );
  check.each(
    'Property',
    'only attributes from 100 on count for the whole roster',
    ({ id, isAll }) => !isAll || id >= Prop.AllAtk,
  );
  const team = check.row('Property', Prop.SelectHeroMax)?.init ?? 0;
  const places = check.rows('TalentBottomData').filter(({ proId }) => proId === Prop.SelectHeroMax);
  check.whole(
    'Property',
    'a team starts with four heroes (row 120), and the talents of TalentBottomData make it ten',
    team >= FIRST_TEAM && team + places.reduce((all, { proValue }) => all + proValue, 0) === LARGEST_TEAM,
  );

  check.each(
    'UPPoolData',
    'five heroes or more, each with a weight',
    ({ heroes, probabilities }) => heroes.length >= 5 && isAligned(heroes, probabilities),
  );
  check.each(
    'UPPoolData',
    'one pool begins on the day on which the one before it is over',
    ({ startDay }, index, rows) => index === 0 || startDay === rows[index - 1].endDay,
  );
  check.each('UPPoolData', 'every build needs an open pool at any time', isEverywhere);
  check.each('UPPoolData', 'rarities from white to red need a weight each', (pool) =>
    [pool.unrestrictedRarityProbabilities, pool.restrictedRarityProbabilities].every(
      ({ length }) => length === Rare.Red + 1,
    ),
  );
  check.each('ProbabilityData', 'it counts up to something', ({ count, guarantee }) => count > 0 && guarantee > 0);
}
