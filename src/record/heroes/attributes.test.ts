/*
 * Checks how a hero's levels, gear, relics, talents and roster-wide bonuses become final
 * attributes and team power. The tests write a small saved record and load it against hand-made
 * design tables, then read the totals back through MainHeroManager, so the expected numbers can be
 * worked out by hand from those tables. Temporary changes, helper heroes and team switches are run
 * on the same manager, which holds its state between calls. For this reason every test begins with
 * a fresh `start`.
 */
import { expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import type { GameRecord } from '../GameRecord.ts';
import { GRecord } from '../GRecord.ts';
import { GAME_KEY } from '../saving/save.ts';
import { type SmallTables, startRecord } from '../testKit.ts';
import { MainHeroManager } from './MainHeroManager.ts';

const { Prop, OnMessage } = GD;
const [HERO, OTHER] = [10, 11];
/**
 * SWORD is also the default melee weapon: its 7 attack counts while the first slot is empty and
 * gives way to whatever is worn there.
 */
const [SWORD, FINE_SWORD, BOOTS] = [1, 2, 3];
const [CRIT_SS, ATTACK, RATE_SS] = [1, 2, 3];

/**
 * Ids may be shared between names, so they are made unique. The order matters: `finals` returns
 * values in it, and the test of shared bonuses gives each attribute the power of two of its index.
 */
const attributes = [...new Set<number>(Object.values(Prop))].sort((id, other) => id - other);

/**
 * Skill levels are of the "set" type, so a later level gain replaces an earlier one. The second
 * level row has three levels but only two attributes; `addLevelGains` stops at the shortest list,
 * so the 9 at level 7 is never added. Skill 1 of the exclusive weapon stands both first and fifth
 * and counts twice once all five are unlocked.
 */
const tables: SmallTables = {
  Property: attributes.map((id) => ({
    id,
    init: id === Prop.SelectHeroMax ? 4 : id === Prop.CritDmg ? 150 : 0,
    isSet: id === Prop.Skill1Lv || id === Prop.Skill2Lv,
    isAll: id >= Prop.AllAtk,
  })),
  HeroData: [
    { id: HERO, camp: 1, baseAtk: 10, atkGrow: 2.5, baseHp: 100, hpGrow: 20, lvPropId: 1 },
    { id: OTHER, camp: 0, baseAtk: 20, baseHp: 50, lvPropId: 2 },
  ],
  HeroLvPropData: [
    {
      id: 1,
      lv: [1, 10, 20, 21],
      prop: [Prop.Skill1Lv, Prop.Skill2Lv, Prop.Skill1Lv, Prop.AtkRate],
      value: [1, 1, 2, 5],
    },
    { id: 2, lv: [5, 6, 7], prop: [Prop.Camp1AtkHp, Prop.CritRate], value: [10, 2, 9] },
  ],
  DbConstNumber: [{ key: 'DEFAULT_MELEE_WEAPON', value: SWORD }],
  DbConstArray: [{ key: 'SS_EQUIP_ADDITION', value: [5, 12] }],
  EquipData: [
    { id: SWORD, attack: 7 },
    { id: FINE_SWORD, attack: 101, hp: 55 },
    { id: BOOTS, hp: 9 },
  ],
  EquipPropData: [
    { id: CRIT_SS, propId: Prop.CritRate, value: 4, grade: 'SS' },
    { id: ATTACK, propId: Prop.Attack, value: 3, grade: 'N' },
    { id: RATE_SS, propId: Prop.AtkRate, value: 10, grade: 'SS' },
  ],
  ExclusiveWeaponData: [{ id: HERO, props: [1, 2, 2, 2, 2], skills: [1, 2, 3, 4, 1] }],
  ExclusiveWeaponProp: [
    { id: 1, prop: Prop.Hp, grow: 8 },
    { id: 2, prop: Prop.Dodge, grow: 0.5 },
  ],
  ExclusiveWeaponSkill: [
    { id: 1, type: 0, prop: Prop.Attack, value: 100 },
    { id: 2, type: 1, prop: Prop.Attack, value: 5000 },
    { id: 3, type: 0, prop: Prop.ExLv, value: 2 },
    { id: 4, type: 0, prop: Prop.Attack, value: 1000 },
  ],
  RemainsData: [{ id: 3, baseAtk: 18, atkGrow: 6, baseHp: 5, hpGrow: 1 }],
  RemainsEquipData: [{ id: 1, remains: 3 }],
  TreeEquipData: [{ id: 1, attack: 50, attackGrow: 1.5, hp: 10, hpGrow: 0.4, heroId: HERO, skLv: 1 }],
  TalentTopData: [
    { id: 0, proId: Prop.AllAtkRate, proValue: 20 },
    { id: 1, proId: Prop.AllHp, proValue: 30 },
    { id: 2, proId: Prop.AllHp, proValue: 7000 },
  ],
  TalentBottomData: [{ id: 0, proId: Prop.SelectHeroMax, proValue: 1 }],
};

/** A player with these heroes' levels and whatever else the record holds. */
function start(levels: Record<number, number>, record: Partial<GameRecord> = {}) {
  // The record has to be stored before `startRecord` loads it. The fields of `record` come last
  // and would replace `heroLv` if they named it.
  const platform = createTestPlatform();
  // Levels are indexed by hero id; 0 means that the hero is not owned.
  const heroLv = Array.from({ length: 20 }, (_, hero) => levels[hero] ?? 0);
  platform.stored.set(GAME_KEY, JSON.stringify({ firstLogin: 20260101, heroLv, ...record }));
  return startRecord(platform, tables);
}

const finals = (hero: number) => attributes.map((id) => MainHeroManager.getHeroPropById(hero, id));
/**
 * The third number is the weapon's level, and the last five are the levels of its properties. With
 * `weapon(9, 3, 1)`, hp grow by 3 x 8 = 24 and dodge by 4 x 0.5 = 2, while 9 levels unlock no
 * skill yet.
 */
const weapon = (level: number, first: number, others = 0) => [
  [HERO, 0, level, 0, first, ...Array(4).fill(others)] as number[],
];
/**
 * The index is the relic and the value its wearer, so relic 3 belongs to HERO and the others to
 * nobody.
 */
const relic = { remainsHero: [-1, -1, -1, HERO] };

// Attack is 10 + 2.5 for each further level, and 7 of the hero's own sword; hp are 100 + 20 for each.
test.each<[string, number, Partial<GameRecord>, [attack: number, hp: number], Record<number, number>]>([
  ['a new hero', 1, {}, [17, 100], { [Prop.CritDmg]: 150 }],
  ['levels up to 5 percent more attack', 21, {}, [70, 500], { [Prop.AtkRate]: 5 }], // (60 + 7) x 1.05 = 70.35
  [
    'gear with two of the best sub-properties',
    1,
    { resEqp: [[0, FINE_SWORD, CRIT_SS, ATTACK, RATE_SS]], heroEqp0: [...Array(10).fill(-1), 0] },
    [138, 161], // (10 + 101 + 12 + 3) x 1.1 = 138.6; 100 + 55 + 6
    { [Prop.CritRate]: 4 },
  ],
  [
    'gear in the second slot',
    1,
    { resEqp: [[4, BOOTS, CRIT_SS]], heroEqp1: [...Array(10).fill(-1), 4] },
    [17, 109], // 5 percent of 9 is nothing whole
    { [Prop.CritRate]: 4 },
  ],
  ['an exclusive weapon', 1, { exWeapon: weapon(9, 3, 1) }, [17, 124], { [Prop.Dodge]: 2 }],
  ['its first three skills', 1, { exWeapon: weapon(35, 0) }, [122, 140], { [Prop.ExLv]: 2 }], // as at level 3
  ['all its five skills', 1, { exWeapon: weapon(80, 0) }, [1222, 140], {}],
  ['a relic', 1, { ...relic, remainsLv: [-1, -1, -1, 1] }, [35, 105], {}],
  [
    'a relic of a higher level with gear',
    1,
    { ...relic, remainsLv: [-1, -1, -1, 4], resRemainsEqp: [[0, 1, CRIT_SS, ATTACK]], remainsEqp: [[], [], [], [0]] },
    [56, 108], // 17 + 36 + 3
    { [Prop.CritRate]: 0 },
  ],
  ['talents', 1, { talTop: 2 }, [20, 130], {}], // 17 x 1.2 = 20.4
  [
    'gear in the tree',
    1,
    { resTreeEqp: [[0, 1, CRIT_SS]], treeEqp: [0], treeEqpLvE: { u0: 3 } },
    [71, 111], // 17 + 50 + 4.5, 100 + 10 + 1.2, each addition cut before
    { [Prop.CritRate]: 4, [Prop.Skill2ExLv]: 1 },
  ],
])('%s', (_, level, record, main, others) => {
  // Worn gear is found by the first number of its entry, not by its place in `resEqp`: the boots
  // are entry 0 but are worn as 4. In relic gear, sub-properties start one place later than in
  // hero gear, so CRIT_SS there is skipped and ATTACK counts. At weapon level 35, three skills are
  // open: 100 attack, one of another type that is ignored, and two extra hero levels, which makes
  // 10 + 5 + 7 + 100 = 122.
  start({ [HERO]: level }, record);
  // The third main value is the power, 4 x attack + hp; a hero with 70 and 500 has 780.
  expect(MainHeroManager.getMainProp(HERO)).toEqual([...main, 4 * main[0] + main[1]]);
  for (const [id, value] of Object.entries(others)) {
    expect([id, MainHeroManager.getHeroPropById(HERO, Number(id))]).toEqual([id, value]);
  }
});

test('a hero helps the camp that the level names, fielded or not, and nobody else', () => {
  // OTHER belongs to camp 0 but passes level 5, which gives camp 1 10 percent attack and hp. HERO
  // is of camp 1 and gains; OTHER keeps 20 + 7 attack.
  start({ [HERO]: 1, [OTHER]: 6 });
  expect([HERO, OTHER].map((hero) => MainHeroManager.getMainProp(hero))).toEqual([
    [18, 110, 182], // 17 x 1.1 = 18.7
    [27, 50, 158],
  ]);
  // The 2 from level 6 is a plain attribute rather than a camp bonus, so it stays with OTHER.
  expect([HERO, OTHER].map((hero) => MainHeroManager.getHeroPropById(hero, Prop.CritRate))).toEqual([0, 2]);
});

test('bonuses for all and for a camp, for good and for a run', () => {
  start({ [HERO]: 1 });
  // Anything left in the totals would show up below as an addend that nobody added.
  MainHeroManager.resetAllProp();
  for (const [index, id] of attributes.entries()) {
    MainHeroManager.changeAllProp(id, 2 ** index);
    MainHeroManager.changeTempAllProp(id, 2 ** index);
  }
  /** The attributes whose values were added up. */
  const parts = (sum: number) => attributes.filter((_, index) => Math.floor(sum / 2 ** index) % 2 === 1);
  // Each pair holds the addends of the permanent bonus, then those of the run.
  const sums = (id: number, camp?: number) => [
    parts(MainHeroManager.getAllProp(id, camp)),
    parts(MainHeroManager.getTempAllProp(id, camp)),
  ];
  // A camp's bonus is found by adding the camp to the id of camp 0's: attack for camp 2 uses 130 +
  // 2 = 132. The run leaves out the plain attribute, here 0, which the permanent bonus includes.
  expect([Prop.Attack, Prop.AtkRate, Prop.Hp, Prop.HpRate].map((id) => sums(id, 2))).toEqual([
    [
      [0, 100, 132],
      [100, 132],
    ],
    [
      [1, 101, 142, 145],
      [101, 142],
    ],
    [
      [2, 102, 152],
      [102, 152],
    ],
    [
      [3, 103, 145, 162],
      [103, 162],
    ],
  ]);
  expect(sums(Prop.Attack)).toEqual([[0, 100], [100]]);
  // This relies on consecutive ids, with the bonus for all heroes exactly 100 above each.
  for (let id: number = Prop.SkillSpd; id <= Prop.DmgReduction; id++) {
    expect(sums(id, 0)).toEqual(Array(2).fill([id, id + 100]));
  }
  // Only the permanent bonus has a separate healing bonus for all. An attribute without shares is
  // read by its own id alone.
  expect([sums(Prop.RecoverRate, 0), sums(Prop.MoveRate, 0)]).toEqual([
    [[10, 111], [10]],
    [[11], [11]],
  ]);
});

// The last column is the expected growth of the final value. Attack is multiplied by 1.25, from 5
// percent at level 21 and 20 percent of talents; hp by 1.2, from the run's bonus. Both products
// are whole, so rounding down cannot blur the difference.
test.each([
  ['attack', Prop.Attack, 40, 40 * 1.25],
  ['hp', Prop.Hp, 40, 40 * 1.2],
  ['more attack', Prop.AtkRate, 20, 20],
  ['less attack', Prop.AtkRate, -20, -20],
  ['more hp', Prop.HpRate, 10, 10],
  ['healing', Prop.RecoverRate, 10, 10],
  ['a better skill', Prop.Skill2ExLv, 1, 1],
])(
  'a temporary change (%s) adds to everything else, however often all is worked out, and leaves no trace',
  (_, id, value, gain) => {
    const tree = { resTreeEqp: [[0, 1]], treeEqp: [0] };
    start({ [HERO]: 21 }, { talTop: 2, ...tree });
    MainHeroManager.changeTempAllProp(Prop.AllHpRate, 20);
    MainHeroManager.changeAllProp(Prop.AllRecover, 5);
    MainHeroManager.calcAllHeroProp();
    // Taken after the roster-wide bonuses are worked in, so that the difference measured below is
    // the temporary change alone.
    const before = finals(HERO);
    MainHeroManager.changeHeroTempPropById(HERO, id, value, true);
    const buffed = finals(HERO);
    expect(MainHeroManager.getHeroPropById(HERO, id) - before[attributes.indexOf(id)]).toBeCloseTo(gain);
    // Working everything out again must neither drop the temporary value nor add it a second time.
    MainHeroManager.calcAllHeroProp();
    MainHeroManager.calcHeroAllProp(HERO);
    expect(finals(HERO)).toEqual(buffed);
    MainHeroManager.changeHeroTempPropById(HERO, id, -value, true);
    expect(finals(HERO)).toEqual(before);
  },
);

test('skill levels replace each other and are read from the base map', () => {
  start({ [HERO]: 20 });
  const levels = [Prop.Skill1Lv, Prop.Skill2Lv].map((id) => [
    MainHeroManager.getHeroBaseProp(HERO, id),
    MainHeroManager.getHeroPropById(HERO, id),
  ]);
  // Level 20 has passed the gains 1 and 2 for the first skill; the result is 2, not their sum 3.
  expect(levels).toEqual([
    [2, 0],
    [1, 0],
  ]);
});

test('gear in the tree waits for its hero, once, and is forgotten with it', () => {
  // The tree gear names HERO, whom this player does not own.
  start({ [OTHER]: 1 }, { resTreeEqp: [[0, 1]], treeEqp: [0] });
  const skill = () => MainHeroManager.getHeroPropById(HERO, Prop.Skill2ExLv);
  MainHeroManager.calcAllHeroProp();
  expect(skill()).toBe(1);
  GRecord.setTreeEquip(0, -1);
  MainHeroManager.calcAllProp();
  expect(skill()).toBe(0);
});

test('a hero who comes to help has only what the level gives', () => {
  // The player's own level 50 must not matter: the helper is set up at level 21, with 10 + 20 x
  // 2.5 = 60 attack and no default sword.
  start({ [HERO]: 50 });
  const helper = () =>
    [Prop.Attack, Prop.Hp, Prop.Skill1Lv, Prop.Skill2Lv, Prop.AtkRate].map((id) => MainHeroManager.getTempHeroProp(id));
  MainHeroManager.initTempHeroProp(HERO, 21);
  expect(helper()).toEqual([60, 500, 2, 1, 0]);
  // A second helper replaces the first completely, skill levels included.
  MainHeroManager.initTempHeroProp(OTHER, 1);
  expect(helper()).toEqual([20, 50, 0, 0, 0]);
});

test('the power of the team is announced when it changes, and the highest one is ranked', () => {
  const game = start({ [HERO]: 1, [OTHER]: 1 }, { heroActEx: [[[HERO], [OTHER], [], []]] });
  const told = () => [game.take(OnMessage.PowerChange), game.take(OnMessage.RefreshTeamPower).length];
  // HERO alone has 4 x 17 + 100 = 168. Loading refreshes the team power without announcing a
  // change.
  expect([told(), GRecord.getPowerMax()]).toEqual([[[], 1], 168]);
  MainHeroManager.calcAllProp(true);
  expect(told()).toEqual([[], 0]);
  MainHeroManager.selectHero(OTHER);
  MainHeroManager.calcTeamPower(true);
  // OTHER adds 4 x 27 + 50 = 158, which makes 326.
  expect([told(), GRecord.getPowerMax()]).toEqual([[[[168, 326]], 1], 326]);

  MainHeroManager.changeHeroTempPropById(OTHER, Prop.Attack, 9, true);
  MainHeroManager.curTeam = GD.TeamId.One;
  // Team One is weaker at 158, so the highest power stays, and switching announces no change.
  expect([told(), GRecord.getPowerMax(), MainHeroManager.getSelectedHero()]).toEqual([[[], 1], 326, [OTHER]]);
  // The temporary 9 is gone after the switch; 20 + 7 remain.
  expect(MainHeroManager.getHeroPropById(OTHER, Prop.Attack)).toBe(27);
});

test('nobody is strong without a design', () => {
  // Hero 15 has a level but no design row, so even the default sword and the initial critical
  // damage of 150 are missing.
  start({ [HERO]: 1, 15: 3 });
  expect([MainHeroManager.getMainProp(15), finals(15).some(Boolean)]).toEqual([[0, 0, 0], false]);
});
