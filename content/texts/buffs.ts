import buffs from '../tables/BuffData.ts';
import { Buff } from '../tables/kit/buffs.ts';
import type { Texts, Words } from './kit/texts.ts';

interface Numbers {
  seconds: number;
  /** The size of the buff's last value, without its sign. */
  percent: number;
  stacks: number;
}

/** The name of a buff that heroes' skills give, and what a tap on that name explains. The numbers come from its row. */
function buff(id: number, name: Words, explain: (numbers: Numbers) => Words): Texts {
  const { duration = 0, values = [], max = 1 } = buffs.rows.find((row) => row.id === id) ?? {};
  const info = explain({ seconds: duration, percent: Math.abs(values.at(-1) ?? 0), stacks: max });
  const headed = (language: number) => `<color=#ffe08a>${name[language]}</color><br>${info[language]}`;
  return { [`buff_name_${id}`]: name, [`buff_info_${id}`]: [headed(0), headed(1), headed(2)] };
}

const wound = ({ seconds, percent, stacks }: Numbers): Words => [
  `Deals ${percent}% of the hit again every second for ${seconds} s.${stacks > 1 ? ` Stacks ${stacks} times.` : ''}`,
  `每秒造成该次伤害的${percent}%，持续${seconds}秒。${stacks > 1 ? `最多叠加${stacks}层。` : ''}`,
  `每秒造成該次傷害的${percent}%，持續${seconds}秒。${stacks > 1 ? `最多疊加${stacks}層。` : ''}`,
];

const held = ({ seconds }: Numbers): Words => [
  `The foe can neither move nor attack for ${seconds} s.`,
  `敌人${seconds}秒内无法移动和攻击。`,
  `敵人${seconds}秒內無法移動和攻擊。`,
];

export default {
  ...buff(Buff.Burn, ['Burn', '灼烧', '灼燒'], wound),
  ...buff(Buff.Poison, ['Poison', '中毒', '中毒'], wound),
  ...buff(Buff.Sting, ['Sting', '刺痛', '刺痛'], wound),
  ...buff(Buff.Freeze, ['Freeze', '冰冻', '冰凍'], held),
  ...buff(Buff.Stun, ['Stun', '眩晕', '暈眩'], held),
  ...buff(Buff.Lift, ['Lift', '击飞', '擊飛'], held),
  ...buff(Buff.Chill, ['Chill', '寒意', '寒意'], ({ seconds, stacks }) => [
    `Lasts ${seconds} s. A foe that gets ${stacks} chills freezes.`,
    `持续${seconds}秒，叠满${stacks}层时敌人被冰冻。`,
    `持續${seconds}秒，疊滿${stacks}層時敵人被冰凍。`,
  ]),
  ...buff(Buff.Weak, ['Weak', '虚弱', '虛弱'], ({ seconds, percent }) => [
    `The foe's attack falls by ${percent}% for ${seconds} s.`,
    `敌人攻击降低${percent}%，持续${seconds}秒。`,
    `敵人攻擊降低${percent}%，持續${seconds}秒。`,
  ]),
  ...buff(Buff.Cracked, ['Cracked', '开裂', '開裂'], ({ seconds, percent }) => [
    `The foe takes ${percent}% more damage for ${seconds} s.`,
    `敌人受到的伤害提高${percent}%，持续${seconds}秒。`,
    `敵人受到的傷害提高${percent}%，持續${seconds}秒。`,
  ]),
  ...buff(Buff.Shield, ['Shield', '护盾', '護盾'], ({ seconds, percent }) => [
    `Absorbs damage up to ${percent}% of the giver's attack. Lasts ${seconds} s.`,
    `吸收相当于施放者攻击${percent}%的伤害，持续${seconds}秒。`,
    `吸收相當於施放者攻擊${percent}%的傷害，持續${seconds}秒。`,
  ]),
  ...buff(Buff.Mend, ['Mend', '愈合', '癒合'], ({ seconds, percent }) => [
    `Heals ${percent}% of the giver's attack every second for ${seconds} s.`,
    `每秒恢复相当于施放者攻击${percent}%的生命，持续${seconds}秒。`,
    `每秒恢復相當於施放者攻擊${percent}%的生命，持續${seconds}秒。`,
  ]),
  ...buff(Buff.Rally, ['Rally', '鼓舞', '鼓舞'], ({ seconds, percent }) => [
    `Attack rises by ${percent}% for ${seconds} s.`,
    `攻击提高${percent}%，持续${seconds}秒。`,
    `攻擊提高${percent}%，持續${seconds}秒。`,
  ]),
  ...buff(Buff.Big, ['Big', '变大', '變大'], ({ seconds, percent }) => [
    `The hero grows, and attack rises by ${percent}% for ${seconds} s.`,
    `体型变大，攻击提高${percent}%，持续${seconds}秒。`,
    `體型變大，攻擊提高${percent}%，持續${seconds}秒。`,
  ]),
  ...buff(Buff.Hurry, ['Hurry', '急速', '急速'], ({ seconds }) => [
    `The hero attacks faster for ${seconds} s.`,
    `出手更快，持续${seconds}秒。`,
    `出手更快，持續${seconds}秒。`,
  ]),
  ...buff(Buff.Keen, ['Keen', '敏锐', '敏銳'], ({ seconds }) => [
    `Critical hits come more often for ${seconds} s.`,
    `更容易暴击，持续${seconds}秒。`,
    `更容易暴擊，持續${seconds}秒。`,
  ]),
  ...buff(Buff.Sturdy, ['Sturdy', '结实', '結實'], ({ seconds }) => [
    `The hero takes less damage for ${seconds} s.`,
    `受到的伤害降低，持续${seconds}秒。`,
    `受到的傷害降低，持續${seconds}秒。`,
  ]),
  ...buff(Buff.Clean, ['Cleanse', '净化', '淨化'], () => [
    'Removes harmful effects at once.',
    '立即清除不良状态。',
    '立即清除不良狀態。',
  ]),
} satisfies Texts;
