import type { Texts, Words } from './kit/texts.ts';
import { WORLDS } from './kit/worlds.ts';

/** A text for each world but the last, which names the one after it. */
function textsOf(key: string, write: (next: Words) => Words): Record<string, Words> {
  const texts = WORLDS.slice(1).map((next, world) => {
    const [english, simplified, traditional] = next.map((name) => `<color=#FFE691>${name}</color>`);
    return [`${key}_${world}`, write([english, simplified, traditional])] as const;
  });
  return Object.fromEntries(texts);
}

/** Worlds, the mini map, exploration and camps. */
export default {
  // Also read after the victory.
  ...textsOf('lb_unlock_tip', ([english, simplified, traditional]) => [
    `Beating the boss opens the way to ${english}.`,
    `打败首领就能前往${simplified}。`,
    `打敗首領就能前往${traditional}。`,
  ]),
  lb_unlock_tip: [
    'Beating the boss opens the next difficulty.',
    '打败首领就会开启下一个难度。',
    '打敗首領就會開啟下一個難度。',
  ],
  lb_unlock_tip_last: ['This is the highest difficulty.', '这是最高难度。', '這是最高難度。'],
  lb_world_lv: ['Difficulty %s', '难度 %s', '難度 %s'],
  lb_clear_award: ['First win', '首胜奖励', '首勝獎勵'],
  lb_boss_drop: ['Boss drops', '首领掉落', '首領掉落'],
  lb_drop_tips: ['Harder means more and better', '难度越高，掉落越好', '難度越高，掉落越好'],
  remains_count_limit: ['Glow today: %s / %s', '今日微光：%s / %s', '今日微光：%s / %s'],
  btn_enter_world: ['Travel', '出发', '出發'],
  btn_change_lv: ['Switch difficulty', '切换难度', '切換難度'],
  btn_world_expedition: ['Expedition', '远征', '遠征'],
  title_wl_unlock: ['World Won', '世界通关', '世界通關'],
  ...textsOf('lb_wl_unlock', ([english, simplified, traditional]) => [
    `The way to ${english} is open, and so is the next difficulty of this world. The World Portal in the town leads to both, and your reward waits there.`,
    `通往${simplified}的路打开了，这个世界的下一个难度也开放了。从小镇的世界光门都能前往，首胜奖励也在那里。`,
    `通往${traditional}的路打開了，這個世界的下一個難度也開放了。從小鎮的世界光門都能前往，首勝獎勵也在那裡。`,
  ]),
  lb_wl_unlock: [
    'Its next difficulty is open, with braver foes and better finds. The World Portal in the town leads there, and your reward waits there too.',
    '下一个难度开放了：敌人更勇猛，掉落也更好。从小镇的世界光门就能前往，首胜奖励也在那里。',
    '下一個難度開放了：敵人更勇猛，掉落也更好。從小鎮的世界光門就能前往，首勝獎勵也在那裡。',
  ],
  lb_wl_unlock_last: [
    'You have beaten its highest difficulty. Nothing in this world is too hard for you now! Your reward waits at the World Portal.',
    '你打赢了最高难度，这个世界再也难不倒你了！首胜奖励在世界光门等你。',
    '你打贏了最高難度，這個世界再也難不倒你了！首勝獎勵在世界光門等你。',
  ],
  title_change_lv: ['Switch Difficulty', '切换难度', '切換難度'],
  lb_change_lv: [
    'The portals of this world close again and its foes come back. Switch now?',
    '这个世界的光门会重新关闭，敌人也会回来。现在切换吗？',
    '這個世界的光門會重新關閉，敵人也會回來。現在切換嗎？',
  ],
  toast_world_lock: [
    'Beat the boss of the world before it first',
    '先打败上一个世界的首领吧',
    '先打敗上一個世界的首領吧',
  ],

  lb_trans_tip: ['Tap a lit portal to travel for free.', '点击亮着的光门，免费前往。', '點擊亮著的光門，免費前往。'],
  lb_trans_tip2: [
    'Foes are near! Only a Balloon Ticket gets you away.',
    '附近有敌人！只能用气球票离开。',
    '附近有敵人！只能用氣球票離開。',
  ],
  lb_trans_tip3: [
    'Open more portals to travel for free.',
    '打开更多光门，就能免费往来。',
    '打開更多光門，就能免費往來。',
  ],
  title_ticket_travel: ['By Balloon', '乘气球', '搭氣球'],
  lb_sure_trans: ['Use a Balloon Ticket to go there at once?', '用一张气球票立刻前往吗？', '用一張氣球票立刻前往嗎？'],

  icon_exploration: ['Explore', '探索', '探索'],
  exploration_degree: ['Explored', '探索度', '探索度'],
  exploration_reward: ['Reward', '探索奖励', '探索獎勵'],
  lb_explored_area: ['Places found', '发现地点', '發現地點'],
  lb_explored_portals: ['Portals opened', '开启光门', '開啟光門'],
  lb_tg_boss: ['Boss beaten', '击败首领', '擊敗首領'],
  btn_exploration_claim: ['Claim', '领取', '領取'],
  lb_exploration_taken: ['Claimed', '已领取', '已領取'],
  toast_err_code_6011: ['You have not reached this region yet', '还没有到达这个区域', '還沒有到達這個區域'],
  toast_err_code_6012: ['Explore all of this region first', '先把这个区域探索完吧', '先把這個區域探索完吧'],

  title_efficient_camp: ['Roaring Fire', '高效露营', '高效露營'],
  lb_efficient_camp: ['Stoke the fire for 15 minutes:', '添一把柴，15分钟内：', '添一把柴，15分鐘內：'],
  lb_efficient_buff0: ['Everything runs twice as fast', '游戏速度翻倍', '遊戲速度加倍'],
  lb_efficient_buff1: ['25% more experience', '经验增加25%', '經驗增加25%'],
  lb_efficient_buff2: ['Heroes wake up twice as fast', '英雄复活速度翻倍', '英雄復活速度加倍'],
  icon_auto_move: ['Auto', '自动', '自動'],
  title_maze_camp: ['Auto Walk', '自动寻路', '自動尋路'],
  lb_maze_camp: [
    'Rest your thumb. For 15 minutes the team looks for foes by itself.',
    '让手指歇一歇。15分钟内，队伍会自己寻找敌人。',
    '讓手指歇一歇。15分鐘內，隊伍會自己尋找敵人。',
  ],
  lb_cancel: ['Not now', '暂时不用', '暫時不用'],
  btn_active: ['Turn on', '开启', '開啟'],

  tk_world_0: [
    'Higher means braver foes and better finds.',
    '难度越高，敌人越凶，掉的东西也越好。',
    '難度越高，敵人越兇，掉的東西也越好。',
  ],
  tk_mm_0: ['Tap a lit portal to go there.', '点一下亮着的光门，就能过去。', '點一下亮著的光門，就能過去。'],
} satisfies Texts;
