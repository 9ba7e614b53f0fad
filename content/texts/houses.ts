import type { Texts } from './kit/texts.ts';

/** The screens of the forge, the magic workshop, the balloon dock, the training pond and the shortcut panel. */
export default {
  btn_house_upgrade: ['Upgrade', '升级', '升級'],
  lb_house_level: ['House level', '建筑等级', '建築等級'],
  lb_house_owned: ['Have %s/%s', '已有%s/%s', '已有%s/%s'],

  title_forge: ['Forge Lv.%s', '锻造屋 %s级', '鍛造屋 %s級'],
  tab_forge_equip: ['Gear', '装备', '裝備'],
  tab_forge_relic: ['Relics', '遗物', '遺物'],
  btn_forge: ['Forge', '锻造', '鍛造'],
  lb_rnd_equip0: ['Weapon, Lv.%s', '%s级武器', '%s級武器'],
  lb_rnd_equip1: ['Charm, Lv.%s', '%s级饰品', '%s級飾品'],
  lb_rnd_equip2: ['Blue or better, Lv.%s', '%s级蓝色以上装备', '%s級藍色以上裝備'],
  lb_forge_equip_lv: ['Gear level', '装备等级', '裝備等級'],
  lb_forge_guarantee: [
    'Forge exactly %s at once and one is sure to be orange. Until %s/%s.',
    '一次正好锻造%s件，必出一件橙色。%s月%s日截止。',
    '一次正好鍛造%s件，必出一件橙色。%s月%s日截止。',
  ],

  title_magic: ['Magic Workshop Lv.%s', '魔法工坊 %s级', '魔法工坊 %s級'],
  btn_magic_make: ['Make', '制作', '製作'],
  lb_magic_name0: ['Thunder Jar, Lv.%s', '%s级雷声罐', '%s級雷聲罐'],
  lb_magic_name1: ['Wind Kite, Lv.%s', '%s级顺风筝', '%s級順風箏'],
  lb_magic_name2: ['Soup Pot, Lv.%s', '%s级汤锅', '%s級湯鍋'],
  lb_magic_lv: ['Magic level', '魔法等级', '魔法等級'],
  toast_make_magic: ['Done, and still warm', '做好了，还热乎着呢', '做好了，還熱呼呼的'],
  toast_magic_max: ['You cannot carry any more of these', '已经带不下更多了', '已經帶不下更多了'],

  title_offline_afk: ['Balloon Dock', '气球码头', '氣球碼頭'],
  title_sub_offline_afk: [
    'Send heroes out. In 8 hours each brings a chest.',
    '派英雄出发，8小时后每位都会带回一个宝箱。',
    '派英雄出發，8小時後每位都會帶回一個寶箱。',
  ],
  lb_offline_all_out: ['Everybody is up in the air.', '大家都在天上飘着呢。', '大家都在天上飄著呢。'],
  hero_btn_auto_dispatch: ['Send all', '一键派遣', '一鍵派遣'],
  hero_btn_auto_gather: ['Open all', '一键领取', '一鍵領取'],
  title_offline_tip: ['Balloon Trips', '派遣说明', '派遣說明'],
  lb_offline_tip: [
    'Tap a hero to put it in a free balloon. A trip takes 8 hours, also while the game is closed, and cannot be cut short. Heroes on a trip still fight in your team.',
    '点击英雄，让它坐上空着的气球。一趟要8小时，关掉游戏也照样飞，中途不能召回。派出的英雄仍然可以随队战斗。',
    '點擊英雄，讓它坐上空著的氣球。一趟要8小時，關掉遊戲也照樣飛，中途不能召回。派出的英雄仍然可以隨隊戰鬥。',
  ],
  title_offline_unlock: ['New Balloon', '新的气球', '新的氣球'],
  lb_offline_unlock: ['Buy one more balloon for %s diamonds?', '花%s露钻再添一个气球吗？', '花%s露鑽再添一個氣球嗎？'],
  title_offline_reset: ['New Prices', '价格调整', '價格調整'],
  lb_offline_reset: [
    'Balloons have new prices. The ones you bought are taken back and refunded in diamonds, and all trips end now.',
    '气球的价格调整了。已购买的气球将被收回并退还露钻，进行中的派遣会立即结束。',
    '氣球的價格調整了。已購買的氣球將被收回並退還露鑽，進行中的派遣會立即結束。',
  ],

  title_ashram: ['Training Pond', '训练池', '訓練池'],
  building_ashram_tips: [
    'Tap a hero to let it train for its own pieces.',
    '点击英雄让它下池训练，慢慢攒出自己的碎光。',
    '點擊英雄讓它下池訓練，慢慢累積自己的碎光。',
  ],
  building_ashram_remove_tips: [
    'Take this hero out of the pond? Finished pieces are yours; the one it has begun is lost.',
    '让这位英雄上岸吗？练好的碎光归你，练到一半的会作废。',
    '讓這位英雄上岸嗎？練好的碎光歸你，練到一半的會作廢。',
  ],
  toast_ashram_no_reward: ['No piece is ready yet', '还没有练好的碎光', '還沒有練好的碎光'],

  title_quick_access: ['Wickhaven', '小镇建筑', '小鎮建築'],
  toast_not_build: ['This place is not open yet', '这里还没开放', '這裡還沒開放'],

  tk_pantry_0: ['More room, fewer full pockets.', '地方大了，口袋就不会老是塞满。', '地方大了，口袋就不會老是塞滿。'],
  tk_forge_0: ['Hit it until it is a hat.', '一直敲，敲成帽子为止。', '一直敲，敲成帽子為止。'],
  tk_magic_0: [
    'A jar, a kite and a pot. Only shake the jar.',
    '一个罐子、一只风筝、一口锅。只有罐子要摇。',
    '一個罐子、一只風箏、一口鍋。只有罐子要搖。',
  ],
} satisfies Texts;
