/*
 * Builds the hero table from a short entry for each model. An entry names class, camp and rarity;
 * the class picks the base numbers of a white hero, and the rarity multiplies them. The id comes
 * from the rig list in GLOOBS, while texts, icons and scripts are named after the model or the id.
 * HeroLvPropData reads the finished rows and uses their type and camp for the gains at higher
 * levels.
 */
import { GD } from '../../src/base/define/GD.ts';
import { GLOOBS, type GloobName } from '../art/rigs.ts';
import { rounded } from './kit/rounded.ts';
import { heroSkillIds } from './kit/skillIds.ts';
import { type RowOf, table } from './kit/table.ts';

const { White, Blue, Purple, Orange, Red, Rainbow } = GD.Rare;
/**
 * These numbers are positions in CLASSES here and in PERSONAL of HeroLvPropData, so the three
 * orders have to agree.
 */
const [MELEE, RANGED, MAGE] = [0, 1, 2];
/**
 * HeroLvPropData adds the camp to Prop.Camp0AtkHp to find the bonus of that camp, so the numbers
 * must follow the order of those props.
 */
const [HEARTH, WILD, SPARK] = [0, 1, 2];

/** What a white hero of each class starts with and gains with each level. */
const CLASSES = [
  { baseAtk: 11, atkGrow: 2.6, baseHp: 150, hpGrow: 34 },
  { baseAtk: 14, atkGrow: 3.3, baseHp: 100, hpGrow: 22 },
  { baseAtk: 13, atkGrow: 3.1, baseHp: 95, hpGrow: 21 },
];
/**
 * Multiplies all four class values alike, so a rarer hero is stronger by the same share at the
 * start and in growth.
 */
const STRENGTH: Record<number, number> = {
  [White]: 1,
  [Blue]: 1.12,
  [Purple]: 1.26,
  [Orange]: 1.42,
  [Red]: 1.6,
  [Rainbow]: 1.75,
};

/**
 * Apart from the tags, these fields go into the row as they are, which is why their types are
 * taken from it.
 */
type Hero = Pick<RowOf<'HeroData'>, 'type' | 'camp' | 'rare' | 'exRange' | 'heroType'> & {
  /** What the hero is and does: "hero_tag_" texts that read as one. */
  tags: [how: string, what: string];
};

/**
 * The key is both the model and the ending of the text and icon names. The Record type asks for an
 * entry for each GloobName, so a new rig without a hero does not pass the type check.
 */
const HEROES: Record<GloobName, Hero> = {
  marrow: { type: MELEE, camp: HEARTH, rare: Purple, tags: ['kind', 'guard'] },
  pip: { type: MELEE, camp: HEARTH, rare: White, tags: ['kind', 'fighter'] },
  sir_crumb: { type: MELEE, camp: HEARTH, rare: Orange, exRange: 20, tags: ['sturdy', 'guard'] },
  burdock: { type: MELEE, camp: WILD, rare: White, tags: ['thorny', 'fighter'] },
  mossy: { type: MELEE, camp: WILD, rare: Blue, tags: ['sturdy', 'guard'] },
  thistle_rex: { type: MELEE, camp: WILD, rare: Red, exRange: 10, tags: ['sweeping', 'fighter'] },
  tinker: { type: MELEE, camp: SPARK, rare: Blue, tags: ['handy', 'builder'] },
  boltbun: { type: MELEE, camp: SPARK, rare: Purple, tags: ['swift', 'fighter'] },
  captain_cork: { type: MELEE, camp: SPARK, rare: Orange, exRange: 20, tags: ['sweeping', 'fighter'] },

  tilly: { type: RANGED, camp: HEARTH, rare: Blue, tags: ['swift', 'shooter'] },
  wick: { type: RANGED, camp: HEARTH, rare: Orange, exRange: 20, tags: ['fiery', 'shooter'] },
  old_bell: { type: RANGED, camp: HEARTH, rare: Red, tags: ['dazing', 'shooter'] },
  fen: { type: RANGED, camp: WILD, rare: White, tags: ['thorny', 'shooter'] },
  plover: { type: RANGED, camp: WILD, rare: Purple, tags: ['sweeping', 'shooter'] },
  heron: { type: RANGED, camp: WILD, rare: Orange, exRange: 70, tags: ['frosty', 'shooter'] },
  popper: { type: RANGED, camp: SPARK, rare: White, tags: ['swift', 'shooter'] },
  fuse: { type: RANGED, camp: SPARK, rare: Blue, tags: ['fiery', 'shooter'] },
  pockets: { type: RANGED, camp: SPARK, rare: Purple, tags: ['handy', 'builder'] },

  dewey: { type: MAGE, camp: HEARTH, rare: White, tags: ['kind', 'healer'] },
  nan_ember: { type: MAGE, camp: HEARTH, rare: Blue, tags: ['kind', 'healer'] },
  lullaby: { type: MAGE, camp: HEARTH, rare: Purple, tags: ['dazing', 'caster'] },
  sprout: { type: MAGE, camp: WILD, rare: Blue, tags: ['thorny', 'healer'] },
  tansy: { type: MAGE, camp: WILD, rare: Purple, tags: ['thorny', 'caster'] },
  mirelle: { type: MAGE, camp: WILD, rare: Orange, tags: ['frosty', 'caster'] },
  static: { type: MAGE, camp: SPARK, rare: White, tags: ['swift', 'caster'] },
  prism: { type: MAGE, camp: SPARK, rare: Orange, exRange: 20, tags: ['sweeping', 'caster'] },
  professor_hum: { type: MAGE, camp: SPARK, rare: Red, tags: ['sweeping', 'caster'] },
  aurora: { type: MAGE, camp: HEARTH, rare: Rainbow, exRange: 30, tags: ['fiery', 'healer'] },

  // The water double of Mirelle.
  drip: { heroType: 1, type: MAGE, camp: WILD, rare: White, tags: ['frosty', 'caster'] },
};

export default table('HeroData', (row) => {
  // The tags are taken out first, since the row has no such field and wants them as tag1 and tag2.
  for (const [model, { tags, ...hero }] of Object.entries(HEROES)) {
    const { id } = GLOOBS[model as GloobName];
    const { baseAtk, atkGrow, baseHp, hpGrow } = CLASSES[hero.type];
    const strength = STRENGTH[hero.rare];
    // The double fights with Mirelle's skills, so they are looked up under her id; its own id
    // still names its row and script.
    const [skills1, skills2] = heroSkillIds(model === 'drip' ? GLOOBS.mirelle.id : id);
    // An orange melee hero, for example, has 11 * 1.42 = 15.62 attack and 150 * 1.42 = 213 health
    // before rounding. Growth keeps one decimal more than its base value, as it is added level by
    // level.
    row({
      id,
      name: `hero_name_${model}`,
      ...hero,
      baseAtk: rounded(baseAtk * strength, 1),
      atkGrow: rounded(atkGrow * strength, 2),
      baseHp: rounded(baseHp * strength, 0),
      hpGrow: rounded(hpGrow * strength, 1),
      lvPropId: id,
      skills1,
      skills2,
      script: `hero_${id}`,
      model,
      modelPS: model,
      icon: `hero_${model}`,
      iconPS: `hero_${model}`,
      desc: `hero_desc_${model}_1`,
      desc2: `hero_desc_${model}_2`,
      desc3: `hero_desc_${model}_3`,
      tag1: `hero_tag_${tags[0]}`,
      tag2: `hero_tag_${tags[1]}`,
    });
  }
});
