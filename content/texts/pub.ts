import constants from '../tables/DbConstArray.ts';
import type { Texts, Words } from './kit/texts.ts';

const RARITIES: readonly { colour: string; name: Words }[] = [
  { colour: '#ffffff', name: ['White', '白色', '白色'] },
  { colour: '#5cd6f2', name: ['Blue', '蓝色', '藍色'] },
  { colour: '#de8cff', name: ['Purple', '紫色', '紫色'] },
  { colour: '#ffc03d', name: ['Orange', '橙色', '橙色'] },
  { colour: '#ff8a73', name: ['Red', '红色', '紅色'] },
];

/** The share of each rarity in a list of weights, in one language. Three fit on a line. */
function shares(key: string, language: number): string {
  const weights = constants.rows.find((row) => row.key === key)?.value ?? [];
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  const entries = RARITIES.flatMap(({ colour, name }, rarity) =>
    weights[rarity] > 0
      ? `<color=${colour}>${name[language]} ${Math.round((100 * weights[rarity]) / total)}%</color>`
      : [],
  );
  return [entries.slice(0, 3), entries.slice(3)].map((line) => line.join('   ')).join('\n');
}

const rates = (language: number, [first, later, weapons, lamp]: readonly string[]): string =>
  [
    `${first}\n${shares('PUB_REF_PROP2', language)}`,
    `${later}\n${shares('PUB_REF_PROP', language)}`,
    `${weapons}\n${shares('PUB_REF_PROP_W', language)}`,
    lamp,
  ].join('\n\n');

/** The Taproom, its three pools and its shop. */
export default {
  lb_pub_normal: ['Taproom', '酒馆', '酒館'],
  lb_pub_up: ['Star Guests', '明星厅', '明星廳'],
  lb_pub_weapon: ['Weapon Cellar', '武器地窖', '武器地窖'],
  title_pub_select: ['Which Room?', '去哪一间？', '去哪一間？'],
  lb_pub_normal_info: ['Old friends and new faces', '老朋友，新面孔', '老朋友，新面孔'],
  lb_pub_up_info: ['These friends drop in more often', '这些伙伴来得更勤', '這些夥伴來得更勤'],
  lb_pub_weapon_info: ['These weapons turn up more often', '这些武器更常出现', '這些武器更常出現'],
  lb_pubup_info_red: ['A red hero is in town!', '红色英雄来镇上了！', '紅色英雄來鎮上了！'],
  lb_gift_time: ['Until %s/%s', '%s月%s日结束', '%s月%s日結束'],
  btn_pub_enter: ['Enter', '进入', '進入'],

  pub_btn_recruit: ['Recruit', '招募', '招募'],
  pub_btn_draw: ['Draw', '抽取', '抽取'],
  pub_btn_give_up: ['Give up', '放弃', '放棄'],
  pub_last_time: ['free in %s', '%s后免费', '%s後免費'],
  lb_pub_times_1: ['x1', 'x1', 'x1'],
  lb_pub_times_2: ['x2', 'x2', 'x2'],
  lb_pub_times_3: ['x3', 'x3', 'x3'],
  lb_pub_help: ['?', '?', '?'],
  lb_pub_hint_full: [
    'The lamp picks one of the three guests.',
    '吊灯会从三位客人中\n选出一位。',
    '吊燈會從三位客人中\n選出一位。',
  ],
  lb_pub_hint_rest: [
    'Recruit again, or give up and see new guests.',
    '继续招募，\n或放弃后换一批客人。',
    '繼續招募，\n或放棄後換一批客人。',
  ],
  lb_pub_choosing: ['The lamp is choosing…', '吊灯正在挑选……', '吊燈正在挑選……'],
  lb_pub_changing: ['New offers are coming…', '新的一批就要来了……', '新的一批就要來了……'],
  lb_get_hero_chip: ['Pieces of %s: %s!', '获得%s碎光×%s！', '獲得%s碎光×%s！'],
  lb_pub_double_tips: [
    'Red heroes bring double pieces until %s',
    '红色英雄碎光翻倍，截至%s',
    '紅色英雄碎光加倍，至%s為止',
  ],
  lb_pub_pity: ['%s offer when full', '集满必出%s', '集滿必出%s'],
  pub_pb_info: [
    'Every recruit fills the bar. Once it is full, the next offers include one of its colour or better. Purple and Orange take turns.',
    '每次招募都会增加进度。集满后，下一批必出该颜色或更高的品质。紫色与橙色轮流出现。',
    '每次招募都會增加進度。集滿後，下一批必出該顏色或更高的品質。紫色與橙色輪流出現。',
  ],
  title_pub_rate: ['Odds', '概率', '機率'],
  pub_rate: [
    rates(0, [
      'Each guest, at the start of a day:',
      'After a few Orange guests that day:',
      'Each offer in the Weapon Cellar:',
      'The lamp likes common offers best. Each time it passes over an Orange or Red one, their chance grows.',
    ]),
    rates(1, [
      '每天开始时，每位客人：',
      '当天来过几位橙色客人之后：',
      '武器地窖的每件货品：',
      '吊灯更偏爱常见的品质。橙色或红色每落选一次，被选中的机会就更大。',
    ]),
    rates(2, [
      '每天開始時，每位客人：',
      '當天來過幾位橙色客人之後：',
      '武器地窖的每件貨品：',
      '吊燈更偏愛常見的品質。橙色或紅色每落選一次，被選中的機會就更大。',
    ]),
  ],

  title_refresh_pub: ['New Offers', '换一批', '換一批'],
  refresh_pub_tips: [
    'Swap all three offers for new ones right now?',
    '现在就把三个位置全部换新吗？',
    '現在就把三個位置全部換新嗎？',
  ],
  btn_pub_refresh: ['Swap', '刷新', '更換'],
  btn_pub_ad: ['Free', '免费', '免費'],

  title_pub_shop: ['Cheers Shop', '干杯小铺', '乾杯小鋪'],
  lb_pub_shop_hello: ['Who shall it be, dear?', '想带谁回家呀？', '想帶誰回家呀？'],
  lb_pub_shop_wait: ['Nan is stocking the shelves…', '正在上货……', '正在上貨……'],
  lb_pub_shop_empty: [
    'The delivery is late.\nPlease look in again soon.',
    '货还没送到，过会儿再来看看吧。',
    '貨還沒送到，待會再來看看吧。',
  ],

  tk_pub_2: [
    'Three faces, one chair. The lamp decides.',
    '三张脸，一把椅子。吊灯说了算。',
    '三張臉，一把椅子。吊燈說了算。',
  ],
} satisfies Texts;
