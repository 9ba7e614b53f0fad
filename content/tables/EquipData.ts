import { GD } from '../../src/base/define/GD.ts';
import { GEAR_TIERS, gearId, HIGH_TIER } from './kit/gearIds.ts';
import { plainAttack } from './kit/plainAttacks.ts';
import { range } from './kit/range.ts';
import { Group, plainGroups } from './kit/subProperties.ts';
import { table } from './kit/table.ts';
import { CHARMS, WEAPONS } from './kit/things.ts';

const { White, Orange, Red } = GD.Rare;
const [WEAPON, CHARM] = [0, 1];

/** The main value by rarity. */
const STRENGTH = [1, 1.15, 1.35, 1.6, 1.9];

const groups = [
  [Group.AtkRate, Group.CritRate, Group.CritDmg, Group.SkillSpd, Group.AbsorbRate, Group.BossDmg],
  [Group.HpRate, Group.CritRate, Group.Dodge, Group.DmgReduction, Group.RecoverRate, Group.AbsorbRate],
];
const refinable = { staticProp: [Group.AtkRate, Group.HpRate], propNum: 3 };

const pieces = GEAR_TIERS.flatMap((tier, index) =>
  range(0, 2).flatMap((job) =>
    [WEAPON, CHARM].flatMap((slot) =>
      range(White, tier < HIGH_TIER ? Orange : Red).map((rare) => ({ tier, index, job, slot, rare })),
    ),
  ),
);

export default table('EquipData', (row) => {
  // What heroes bring along: their models already hold it.
  for (const job of range(0, 2)) {
    row({
      id: 1 + job,
      name: 'eqp_name_own',
      icon: WEAPONS[job][0],
      rare: White,
      job,
      typeId: WEAPON,
      level: 1,
      attack: 1,
      score: 4,
      prop: [],
      skId: plainAttack(job, 1),
    });
  }

  for (const { tier, index, job, slot, rare } of pieces) {
    const thing = index % 4;
    const piece = {
      id: gearId(tier, job, slot, rare),
      name: `eqp_name_${job}_${slot}_${thing}_${Math.floor(index / 4)}`,
      rare,
      job,
      typeId: slot,
      level: tier,
      prop: [...groups[slot], ...plainGroups(tier)],
      ...(tier >= HIGH_TIER && rare >= Orange && refinable),
      isMax: tier === GEAR_TIERS.at(-1),
    };
    const value = (start: number, grow: number) => Math.round((start + grow * tier) * STRENGTH[rare]);
    if (slot === WEAPON) {
      const attack = value(4, 1.9);
      const weapon = WEAPONS[job][thing];
      row({ ...piece, icon: weapon, weapon, attack, score: 4 * attack, skId: plainAttack(job, index + 1) });
    } else {
      const hp = value(20, 11);
      row({ ...piece, icon: CHARMS[job][thing], hp, score: hp });
    }
  }
});
