import type { Texts } from './kit/texts.ts';

/** Entering a maze, the heroes who join a run, and its result. */
export default {
  title_maze: ['Burrow Door', '地洞门', '地洞門'],
  lb_select_maze: ['Pick a map', '选一张地图', '選一張地圖'],
  lb_maze_intro: ['Each map opens one burrow, once.', '每张地图可以进一次地洞。', '每張地圖可以進一次地洞。'],
  lb_title_maze_select: ['Your Maps', '我的地图', '我的地圖'],
  lb_available_award: ['You may find', '可能获得', '可能獲得'],
  lb_rec_power: ['Recommended power %s', '推荐战力 %s', '推薦戰力 %s'],
  lb_recommend: ['Recommended', '推荐战力', '推薦戰力'],
  lb_current: ['Your team', '当前战力', '目前戰力'],
  lb_diff0: ['Easy', '轻松', '輕鬆'],
  lb_diff1: ['Fair', '适中', '適中'],
  lb_diff2: ['Hard', '困难', '困難'],
  lb_diff3: ['Scary', '危险', '危險'],
  lb_maze_continuous: ['Keep going', '连续挑战', '連續挑戰'],
  lb_maze_continuous_tips: [
    'The team walks by itself and runs this burrow again, until it loses or the maps run out. Needs Quiet Time.',
    '队伍会自动行动并反复挑战，直到失败或地图用完。需要清静时光。',
    '隊伍會自動行動並反覆挑戰，直到失敗或地圖用完。需要清靜時光。',
  ],
  cr_name_160: ['Quiet Time', '清静时光', '清靜時光'],
  btn_enter_maze: ['Go in', '进入', '進入'],
  toast_ad_free_required: ['This needs Quiet Time', '需要清静时光', '需要清靜時光'],

  lb_title_support: ['A Helping Hand', '援军来了', '援軍來了'],
  lb_support_tip: [
    '"I was going that way anyway. Room for one?"',
    '“我正好顺路，要一起走吗？”',
    '「我正好順路，要一起走嗎？」',
  ],
  lb_guest_level: ['Lv.%s', '%s级', '%s級'],
  btn_join_team: ['Come along', '加入队伍', '加入隊伍'],
  title_hero_select: ['Pick a Friend', '选择援军', '選擇援軍'],
  lb_hero_select_tip: [
    'Your pick stays until the watch is over.',
    '再来一位，陪你守到最后。',
    '再來一位，陪你守到最後。',
  ],
  btn_pick_hero: ['Pick', '选择', '選擇'],

  title_maze_win: ['Victory!', '胜利！', '勝利！'],
  title_maze_lose: ['Not This Time', '挑战失败', '挑戰失敗'],
  lb_maze_award: ['You found', '本次收获', '本次收穫'],
  lb_maze_no_award: ['Only a good story.', '只带回了一个好故事。', '只帶回了一個好故事。'],
  lb_maze_lose_tip: [
    'Level up, check your gear, and try again.',
    '升级英雄，换上好装备，再来一次吧。',
    '升級英雄，換上好裝備，再來一次吧。',
  ],
  lb_story_lost: [
    'You stayed awake. Gloomcap got bored, and home is near.',
    '你一直没有睡着。阴沉菇王觉得无聊走掉了，家就在前面。',
    '你一直沒有睡著。陰沉菇王覺得無聊走掉了，家就在前面。',
  ],
  lb_new_record: ['Record!', '新纪录', '新紀錄'],
  btn_go_on: ['Continue', '继续', '繼續'],
  btn_next_stage: ['Next floor', '下一层', '下一層'],
  btn_150_coin: ['+50%', '+50%', '+50%'],
  lb_continuous_cd: ['Next run in %s s', '%s秒后再次挑战', '%s秒後再次挑戰'],
  btn_stop_continuous: ['Stop', '停止', '停止'],
  toast_continuous_stop: ['That was the last map', '地图已经用完了', '地圖已經用完了'],
  toast_next_stage: ['All clear! On to the next room', '清理完毕！前往下一间', '清理完畢！前往下一間'],

  tk_maze_0: [
    'Pick a map. Beat all foes in a room, and the next one opens.',
    '选一张地图。打败一间里的所有敌人，下一间就会打开。',
    '選一張地圖。打敗一間裡的所有敵人，下一間就會打開。',
  ],
} satisfies Texts;
