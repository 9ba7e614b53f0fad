import { join } from './kit/compose.ts';
import { PLACES } from './kit/places.ts';
import type { Texts, Words } from './kit/texts.ts';
import { WORLDS } from './kit/worlds.ts';

/** Burrows that players own as maps; the number rises with the depth. */
const BURROWS: readonly (readonly [name: Words, desc: Words])[] = [
  [
    ['Coin Burrow', '铜币洞', '銅幣洞'],
    [
      'Somebody hid their savings behind the Burrow Door.',
      '有人把积蓄藏在地洞门后面，后来大家都知道了。',
      '有人把積蓄藏在地洞門後面，後來大家都知道了。',
    ],
  ],
  [
    ['Gear Burrow', '装备洞', '裝備洞'],
    [
      'Gear that heroes lost behind the Burrow Door, one glove at a time.',
      '英雄们在地洞门后面弄丢的装备，一次丢一只手套。',
      '英雄們在地洞門後面弄丟的裝備，一次丟一隻手套。',
    ],
  ],
  [
    ['Glitter Burrow', '闪光洞', '閃光洞'],
    [
      'Leaves and bits of magic behind the Burrow Door. Do not sneeze.',
      '地洞门后面有叶片和一点魔法，千万别打喷嚏。',
      '地洞門後面有葉片和一點魔法，千萬別打噴嚏。',
    ],
  ],
  [
    ['Friend Burrow', '朋友洞', '朋友洞'],
    [
      'Somebody is waiting for you behind the Burrow Door.',
      '跟着声音走，地洞门后面有人在等你。',
      '跟著聲音走，地洞門後面有人在等你。',
    ],
  ],
];
const DEPTHS = 10;

/** The burrow behind the door of each world. */
const SIDE_BURROWS: readonly Words[] = [
  ['Root Cellar', '树根地窖', '樹根地窖'],
  ['Clam Closet', '蛤蜊壁橱', '蛤蜊壁櫥'],
  ['Ash Drawer', '炉灰抽屉', '爐灰抽屜'],
  ['Ice Box', '小冰柜', '小冰櫃'],
  ['Sand Pocket', '沙子口袋', '沙子口袋'],
  ['Mirror Cupboard', '镜子橱柜', '鏡子櫥櫃'],
  ['Clock Case', '钟表箱', '鐘錶箱'],
  ['Soda Cellar', '汽水地窖', '汽水地窖'],
  ['Night Drawer', '夜晚抽屉', '夜晚抽屜'],
  ['Cloud Attic', '云朵阁楼', '雲朵閣樓'],
  ['Star Closet', '星星衣柜', '星星衣櫃'],
];

const numbered = (prefix: string, list: readonly Words[]): Texts =>
  Object.fromEntries(list.map((words, index) => [`${prefix}_${index}`, words]));

/** Where players go. */
export default {
  ...Object.fromEntries(Object.entries(PLACES).map(([id, words]) => [`rank_name_${id}`, words])),
  ...Object.fromEntries(WORLDS.map((words, world) => [`ia_name_${990 + world}`, words])),
  region_lampfoot: ['Lampfoot', '灯脚原野', '燈腳原野'],
  region_mosswood: ['Mosswood', '苔木林', '苔木林'],

  ...Object.fromEntries(
    BURROWS.flatMap(([name], kind) =>
      Array.from({ length: DEPTHS }, (_, tier) => {
        const depth = String(1 + tier);
        return [`maze_name_${kind}_${tier}`, join(name, [depth, depth, depth])];
      }),
    ),
  ),
  ...numbered(
    'maze_desc',
    BURROWS.map(([, desc]) => desc),
  ),
  ...numbered('maze_name_side', SIDE_BURROWS),
  maze_name_story: ['The First Burrow', '第一个地洞', '第一個地洞'],
  maze_name_street: ['The Unlit Street', '没点灯的街', '沒點燈的街'],
  maze_desc_place: ['For the brave and the curious.', '胆大的和好奇的，都可以进来。', '膽大的和好奇的，都可以進來。'],
} satisfies Texts;
