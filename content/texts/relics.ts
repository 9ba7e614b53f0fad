import type { Texts } from './kit/texts.ts';

export default {
  fr_desc_0: ['Cracked Compass gear', '裂纹罗盘的配件', '裂紋羅盤的配件'],
  fr_desc_1: ['Singing Shell gear', '歌唱贝壳的配件', '歌唱貝殼的配件'],
  fr_desc_2: ['Kiln Heart gear', '窑心的配件', '窯心的配件'],
  fr_desc_3: ['Snow Globe gear', '雪花球的配件', '雪花球的配件'],
  fr_desc_4: ['Lucky Sandal gear', '幸运凉鞋的配件', '幸運涼鞋的配件'],
  fr_desc_5: ['Pocket Mirror gear', '随身小镜的配件', '隨身小鏡的配件'],
  fr_desc_6: ['Stopped Watch gear', '停摆怀表的配件', '停擺懷錶的配件'],
  fr_desc_7: ['Bottomless Cup gear', '无底杯的配件', '無底杯的配件'],
  fr_desc_8: ['Pressed Rose gear', '压花玫瑰的配件', '壓花玫瑰的配件'],
} satisfies Texts;
