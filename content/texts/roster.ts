import type { Texts } from './kit/texts.ts';

/** The roster, the hero's own screens, team selection and exclusive weapons. */
export default {
  title_new_hero: ['A New Friend!', '新伙伴！', '新夥伴！'],

  title_hero_list: ['Heroes', '英雄', '英雄'],
  hero_info_page_hero: ['Heroes', '英雄', '英雄'],
  hero_info_page_remains: ['Relics', '遗物', '遺物'],
  hero_list_title_0: ['In the team', '已上阵', '已上陣'],
  hero_list_title_1: ['At home', '待命中', '待命中'],
  hero_list_title_2: ['Not met yet', '还没遇见', '還沒遇見'],
  hero_list_empty_0: ['This team is still empty.', '这支队伍还没有人。', '這支隊伍還沒有人。'],
  hero_list_empty_1: ['Everybody is out with the team.', '大家都跟着队伍出门了。', '大家都跟著隊伍出門了。'],
  hero_list_empty_2: ['You have met them all!', '所有伙伴都到齐了！', '所有夥伴都到齊了！'],
  hero_refund_title: ['Pieces Returned', '英雄碎片返还', '英雄碎片返還'],
  hero_refund_tips: [
    'Levels 75 to 80 now take far fewer pieces. You get the difference for the levels that your heroes have.',
    '英雄从75升至80级所需要的碎片大幅下调，根据英雄现有等级返还碎片',
    '英雄從75升至80級所需要的碎片大幅下調，根據英雄現有等級返還碎片',
  ],
  hero_unlock: ['Locked', '未解锁', '未解鎖'],
  hero_level: ['Lv.%s', 'Lv.%s', 'Lv.%s'],

  hero_equip: ['Gear', '装备', '裝備'],
  hero_btn_auto_equip: ['Equip best', '一键装备', '一鍵裝備'],
  hero_btn_lv_up: ['Level up', '升级', '升級'],
  hero_btn_stats: ['Stats', '属性', '屬性'],
  hero_btn_weapon: ['Weapon', '专武', '專武'],
  hero_level_in_town: ['Level up and pick gear in town', '回到镇上才能升级和挑选装备', '回到鎮上才能升級和挑選裝備'],
  title_hero_skill: ['Skill', '技能', '技能'],

  title_select_hero: ['Team', '队伍', '隊伍'],
  title_choose_hero: ['Choose a Hero', '选择英雄', '選擇英雄'],
  team_place_talent: ['Talent', '天赋', '天賦'],
  team_leader: ['Leader', '队长', '隊長'],
  team_no_heroes: ['No hero of this clan has joined you yet.', '还没有这个阵营的英雄。', '還沒有這個陣營的英雄。'],
  btn_start_combat: ['Fight!', '开始战斗', '開始戰鬥'],
  hero_btn_auto_select: ['Best team', '一键上阵', '一鍵上陣'],
  hero_btn_auto_unequip: ['Unequip all', '一键卸装', '一鍵卸裝'],
  confirm_tips_auto_select: [
    'Take the strongest heroes along? Heroes without any gear get the best from the bag.',
    '让最强的英雄上阵吗？没有装备的英雄会穿上背包里最好的装备。',
    '讓最強的英雄上陣嗎？沒有裝備的英雄會穿上背包裡最好的裝備。',
  ],
  confirm_tips_auto_unequip: [
    'Put the gear of every hero back into the bag?',
    '把所有英雄的装备都放回背包吗？',
    '把所有英雄的裝備都放回背包嗎？',
  ],
  lb_ch_guard_lv: ['Lv.%s', '%s级', '%s級'],
  toast_no_unlock_exped: [
    'Dreams on the Story Oak open this, from team level 50',
    '队伍50级后，在故事橡树的“梦之树”解锁',
    '隊伍50級後，在故事橡樹的「夢之樹」解鎖',
  ],

  title_detail_hero: ['Hero Stats', '英雄属性', '英雄屬性'],
  title_detail_tree: ['Tree Bonuses', '树的加成', '樹的加成'],
  title_detail_remains: ['Relic Bonuses', '遗物加成', '遺物加成'],
  choose_hero_empty: [
    'Everybody has their hands full.\nMore friends wait in the Taproom.',
    '大家都腾不出手了。\n酒馆里还有新朋友在等你。',
    '大家都騰不出手了。\n酒館裡還有新朋友在等你。',
  ],
  entry_detail_empty: [
    'No bonuses yet.\nFill the slots to get some.',
    '还没有加成，快把空位装满吧。',
    '還沒有加成，快把空位裝滿吧。',
  ],
  lb_name: ['Name', '名字', '名字'],
  lb_quality: ['Rarity', '品质', '品質'],
  lb_camp: ['Clan', '阵营', '陣營'],
  lb_power: ['Power', '战力', '戰力'],

  lb_hero_chip: ['hero pieces', '英雄碎光', '英雄碎光'],
  weapon_btn_info: ['Details', '详情', '詳情'],
  weapon_btn_activate: ['Awaken', '唤醒', '喚醒'],
  weapon_skin: ['Wear its look', '使用外观', '使用外觀'],
  weapon_chance: ['Chance', '成功率', '成功率'],
  toast_upgrade_success: ['It worked!', '升级成功！', '升級成功！'],
  toast_upgrade_fail: ['No luck this time', '这次运气不好', '這次運氣不好'],

  tk_lv_0: ["Pip grew! Let's make it official.", '小灯长大了！来正式升个级吧。', '小燈長大了！來正式升個級吧。'],
  tk_eq_0: ['New gear goes in the left pocket.', '新装备放在左边的口袋里。', '新裝備放在左邊的口袋裡。'],
  tk_team_0: [
    'Mix melee, ranged and mage heroes. The first one leads.',
    '近战、远程、法师都带上，第一位是队长。',
    '近戰、遠程、法師都帶上，第一位是隊長。',
  ],
  tk_team_1: ['More places grow on the Story Oak.', '更多的位置长在故事橡树上。', '更多的位置長在故事橡樹上。'],
} satisfies Texts;
