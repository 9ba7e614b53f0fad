import type { Texts } from './kit/texts.ts';

/** What boxes of resources are marked with, and the screens that tell about a resource. */
export default {
  lb_tag_first: ['First', '首次', '首次'],
  lb_tag_new: ['New', '新', '新'],
  lb_tag_equip: ['In use', '已装备', '已裝備'],

  lb_get_path: ['Where to find it', '获得途径', '獲得途徑'],
  btn_go: ['Go', '前往', '前往'],
  // The name of a hero or a weapon.
  lb_hero_part: ['Pieces of %s', '%s的碎光', '%s的碎光'],
  lb_hero_part_use: [
    'Bits of light. Enough of them bring the hero home, then help it grow.',
    '一点一点的光。攒够了，英雄就会回家，还能继续成长。',
    '一點一點的光。存夠了，英雄就會回家，還能繼續成長。',
  ],
  lb_weapon_part_use: [
    "Each level of a hero's own weapon takes some of its pieces.",
    '英雄的专属武器每升一级，都要用掉一些它的碎光。',
    '英雄的專屬武器每升一級，都要用掉一些它的碎光。',
  ],

  title_item_supply: ['Running Low', '补充物品', '補充物品'],
  btn_give_up: ['Not now', '放弃', '放棄'],
  btn_trade: ['Trade', '兑换', '兌換'],
} satisfies Texts;
