import type { Words } from './texts.ts';

/** Worlds 0 to 10. */
export const WORLDS: readonly Words[] = [
  ['Hearthwold', '暖炉谷', '暖爐谷'],
  ['Saltwhistle', '盐哨湾', '鹽哨灣'],
  ['Emberden', '余烬窑', '餘燼窯'],
  ['Frostplum', '霜梅园', '霜梅園'],
  ['Tumblesand', '滚沙丘', '滾沙丘'],
  ['Mirrormere', '镜心湖', '鏡心湖'],
  ['Cogwick', '发条镇', '發條鎮'],
  ['Fizzbog', '汽水沼', '汽水沼'],
  ['Nightpetal', '夜瓣原', '夜瓣原'],
  ['Stormloft', '云阁岛', '雲閣島'],
  ['Hollow Star', '空心星', '空心星'],
];
