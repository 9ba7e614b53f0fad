import { DreamEffect, expeditionPlaces, expeditionYield, glowLimit } from '../tables/kit/dreamTree.ts';
import properties from '../tables/Property.ts';
import { join, withEnd } from './kit/compose.ts';
import type { Texts, Words } from './kit/texts.ts';
import { WORLDS } from './kit/worlds.ts';

const ATTACK: Words = ['Attack', '攻击', '攻擊'];
const HEALTH: Words = ['Health', '生命', '生命'];

/** Attributes of a hero, by their id. */
const HERO: readonly Words[] = [
  ATTACK,
  ATTACK,
  HEALTH,
  HEALTH,
  ['Skill speed', '技能速度', '技能速度'],
  ['Crit chance', '暴击率', '暴擊率'],
  ['Crit damage', '暴击伤害', '暴擊傷害'],
  ['Life steal', '吸血', '吸血'],
  ['Dodge', '闪避', '閃避'],
  ['Toughness', '减伤', '減傷'],
  ['Healing', '治疗效果', '治療效果'],
  ['Speed', '移速', '移速'],
  ['First skill', '一技能等级', '一技能等級'],
  ['Second skill', '二技能等级', '二技能等級'],
  ['Wound', '持续伤害', '持續傷害'],
  ['Held fast', '定身', '定身'],
  ['Washed clean', '净化', '淨化'],
  ['Extra star', '额外星级', '額外星級'],
  ['Untouchable', '无敌', '無敵'],
  ['Mending', '持续恢复', '持續恢復'],
  ['Boss damage', '首领伤害', '首領傷害'],
  ['Boss guard', '首领减伤', '首領減傷'],
  ['Shield', '护盾', '護盾'],
  ['Second wind', '二技能就绪', '二技能就緒'],
  ['Size', '体型', '體型'],
  ['Bonus levels', '额外等级', '額外等級'],
];
const TEAM: Words = ['Team', '全队', '全隊'];
const CAMPS: readonly Words[] = [
  ['Hearth', '炉火', '爐火'],
  ['Wild', '野地', '野地'],
  ['Spark', '火花', '火花'],
];
const STRENGTH: Words = ['attack and health', '攻击和生命', '攻擊和生命'];

const small = ([english, ...chinese]: Words): Words => [english.toLowerCase(), ...chinese];

function nameOf(id: number): Words {
  if (id < 100) return HERO[id];
  if (id < 120) return join(TEAM, small(HERO[id - 100]));
  if (id === 120) return ['Team size', '队伍人数', '隊伍人數'];
  if (id >= 143 && id < 146) return join(CAMPS[id - 143], STRENGTH);
  return join(CAMPS[id % 10], small(id < 150 ? ATTACK : HEALTH));
}

const attributes = properties.rows
  .filter(({ id }) => id < 163)
  .flatMap(({ id, isPer }): [string, Words][] => {
    const name = nameOf(id);
    return [
      [`pro_name_${id}`, name],
      // Fruits complete this key themselves.
      ...(id === 17 ? [] : [[`pro_desc_${id}`, withEnd(name, isPer ? ' +%s%' : ' +%s')] as [string, Words]]),
    ];
  });

const expeditions = WORLDS.slice(1).flatMap(([english, simplified, traditional], index): [string, Words][] => {
  const [places, bounty, glow] = [expeditionPlaces, expeditionYield, glowLimit].map((effect) => effect(index + 1));
  return [
    [`pro_name_${places}`, ['More Company', '多个伴', '多個伴']],
    [
      `pro_desc_${places}`,
      [`Room for %s more on the way to ${english}.`, `去${simplified}的队伍多%s人。`, `去${traditional}的隊伍多%s人。`],
    ],
    [`pro_name_${bounty}`, ['Bigger Bags', '大一号的包', '大一號的包']],
    [
      `pro_desc_${bounty}`,
      [`Expeditions to ${english} bring %s% more.`, `${simplified}远征收获多%s%。`, `${traditional}遠征收穫多%s%。`],
    ],
    [`pro_name_${glow}`, ['Longer Days', '更长的一天', '更長的一天']],
    [
      `pro_desc_${glow}`,
      [
        `A day in ${english} brings up to %s% more Glow.`,
        `${simplified}每天的微光上限多%s%。`,
        `${traditional}每天的微光上限多%s%。`,
      ],
    ],
  ];
});

const harvest: Words = [
  'Trees and ore drop something %s% more often.',
  '树木和矿石的掉落率 +%s%',
  '樹木和礦石的掉落率 +%s%',
];
const preset: Words = ['%s more team to keep ready.', '可以多存%s支队伍。', '可以多存%s支隊伍。'];

export default {
  ...Object.fromEntries([...attributes, ...expeditions]),
  [`pro_name_${DreamEffect.HarvestChance}`]: ['Green Thumb', '绿手指', '綠手指'],
  [`pro_desc_${DreamEffect.HarvestChance}`]: harvest,
  [`pro_name_${DreamEffect.HarvestChance2}`]: ['Greener Thumb', '更绿的手指', '更綠的手指'],
  [`pro_desc_${DreamEffect.HarvestChance2}`]: harvest,
  [`pro_name_${DreamEffect.WoodDamage}`]: ['Sharp Axe', '快斧头', '利斧'],
  [`pro_desc_${DreamEffect.WoodDamage}`]: ['Trees fall %s% faster.', '砍树快%s%。', '砍樹快%s%。'],
  [`pro_name_${DreamEffect.OreDamage}`]: ['Sharp Pick', '快镐子', '利鎬'],
  [`pro_desc_${DreamEffect.OreDamage}`]: ['Ore breaks %s% faster.', '挖矿快%s%。', '挖礦快%s%。'],
  [`pro_name_${DreamEffect.Preset}`]: ['Plan D', '第四方案', '第四方案'],
  [`pro_desc_${DreamEffect.Preset}`]: preset,
  [`pro_name_${DreamEffect.Preset2}`]: ['Plan E', '第五方案', '第五方案'],
  [`pro_desc_${DreamEffect.Preset2}`]: preset,
  [`pro_name_${DreamEffect.OpenExpeditions}`]: ['First Journey', '第一次远行', '第一次遠行'],
  [`pro_desc_${DreamEffect.OpenExpeditions}`]: [
    `Heroes can go on expeditions, first to ${WORLDS[1][0]}.`,
    `英雄可以去远征了，第一站是${WORLDS[1][1]}。`,
    `英雄可以去遠征了，第一站是${WORLDS[1][2]}。`,
  ],
} satisfies Texts;
