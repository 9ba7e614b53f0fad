import { relicGearId } from './kit/gearIds.ts';
import { range } from './kit/range.ts';
import { RELICS } from './kit/relics.ts';
import { Group } from './kit/subProperties.ts';
import { table } from './kit/table.ts';

const SCORES = [40, 70, 110, 170];
/** What a part adds to the skill of its relic, by rarity: strength in percent, or seconds that it is ready sooner. */
const STRENGTH = [10, 20, 35, 60];
const SECONDS = [-0.3, -0.5, -0.7, -1];

const groups = [
  [Group.AtkRate, Group.CritRate, Group.CritDmg, Group.SkillSpd, Group.BossDmg],
  [Group.HpRate, Group.Dodge, Group.DmgReduction, Group.RecoverRate, Group.AbsorbRate],
];

export default table('RemainsEquipData', (row) => {
  for (const [remains, { parts, skill }] of RELICS.entries()) {
    for (const slot of range(0, 3)) {
      for (const [rare, score] of SCORES.entries()) {
        const sooner = { key: 'cd', value: SECONDS[rare], desc: `relic_sooner_${rare}` } as const;
        const stronger = { key: 'per', value: STRENGTH[rare], desc: `relic_stronger_${rare}` } as const;
        // A shield takes its strength from the hero.
        const gains = skill.per ? [stronger, sooner] : [sooner];
        row({
          id: relicGearId(remains, slot, rare),
          name: `relic_part_${remains}_${slot}`,
          icon: parts[slot],
          rare: rare as 0 | 1 | 2 | 3,
          remains,
          typeId: slot as 0 | 1 | 2 | 3,
          score,
          prop: groups[slot % 2],
          skiKey: gains.map(({ key }) => key),
          skiVal: gains.map(({ value }) => value),
          skiDesc: gains.map(({ desc }) => desc),
        });
      }
    }
  }
});
