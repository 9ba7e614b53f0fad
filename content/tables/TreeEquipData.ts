import { GD } from '../../src/base/define/GD.ts';
import type { GloobName } from '../art/rigs.ts';
import heroes from './HeroData.ts';
import { fruitId, leafId, TREE_TIERS } from './kit/gearIds.ts';
import { range } from './kit/range.ts';
import { rounded } from './kit/rounded.ts';
import { Group, plainGroups } from './kit/subProperties.ts';
import { table } from './kit/table.ts';

const { Orange } = GD.Rare;

const STRENGTH = [1, 1.15, 1.35, 1.6];
/** Slots 0 to 3 give attack and 4 and 5 hp. */
const ICONS = ['herb', 'leaf-fluttering-in-wind', 'maple-leaf', 'shamrock', 'seedling', 'potted-plant', 'hibiscus'];
const BLOSSOM = 6;
const FRUIT = 7;

/** Beside plain attack and hp. Only the blossom gives the team rates. */
const extras = (slot: number) => (slot < 4 ? [Group.CritDmg, Group.BossDmg] : [Group.DmgReduction, Group.RecoverRate]);
const RATES = [Group.AtkRate, Group.HpRate, Group.CritRate, Group.SkillSpd, Group.Dodge, Group.AbsorbRate];

function mainValues(slot: number, tier: number, strength: number) {
  if (slot === BLOSSOM) return { score: Math.round(tier * strength) };
  if (slot < 4) {
    const attack = Math.round((1 + 0.25 * tier) * strength);
    const attackGrow = rounded(0.22 * strength);
    return { attack, attackGrow, score: 4 * attack, scoreGrow: rounded(4 * attackGrow) };
  }
  const hp = Math.round((8 + 2 * tier) * strength);
  const hpGrow = rounded(1.8 * strength);
  return { hp, hpGrow, score: hp, scoreGrow: hpGrow };
}

/** The favourite fruit of every hero. */
const FRUITS: Record<Exclude<GloobName, 'drip'>, string> = {
  marrow: 'melon',
  pip: 'cherries',
  burdock: 'chestnut',
  mossy: 'avocado',
  tinker: 'lemon',
  boltbun: 'grapes',
  captain_cork: 'coconut',
  tilly: 'pear',
  wick: 'hot-pepper',
  old_bell: 'bell-pepper',
  fen: 'pea-pod',
  plover: 'olive',
  heron: 'lime',
  sir_crumb: 'tomato',
  popper: 'ear-of-corn',
  fuse: 'strawberry',
  pockets: 'peanuts',
  dewey: 'green-apple',
  nan_ember: 'red-apple',
  lullaby: 'banana',
  sprout: 'carrot',
  tansy: 'mango',
  mirelle: 'watermelon',
  thistle_rex: 'pineapple',
  static: 'kiwi-fruit',
  prism: 'tangerine',
  professor_hum: 'eggplant',
  aurora: 'peach',
};

export default table('TreeEquipData', (row) => {
  for (const tier of TREE_TIERS) {
    for (const slot of range(0, BLOSSOM)) {
      for (const [rare, strength] of STRENGTH.entries()) {
        const icon = ICONS[slot];
        row({
          id: leafId(tier, slot, rare),
          name: `tree_name_${slot}`,
          icon,
          iconPS: icon,
          rare,
          typeId: slot,
          level: tier,
          prop: slot === BLOSSOM ? RATES : [...extras(slot), ...plainGroups(tier)],
          ...mainValues(slot, tier, strength),
          isMax: tier === TREE_TIERS.at(-1),
        });
      }
    }
  }

  // A fruit raises the second skill of its hero by one level, to the third at most.
  for (const { id: heroId, model, rare } of heroes.rows) {
    const icon = FRUITS[model as keyof typeof FRUITS];
    if (!icon) continue;
    row({
      id: fruitId(heroId),
      name: `fruit_name_${model}`,
      icon,
      iconPS: icon,
      rare: Math.min(rare, Orange),
      typeId: FRUIT,
      level: 20,
      score: 60 * (1 + rare),
      prop: [],
      heroId,
      skLv: 1,
    });
  }
});
