import type { Texts } from './kit/texts.ts';

/** The task board and the notice tree. */
export default {
  title_task_d: ['Daily Tasks', '每日任务', '每日任務'],
  title_task_w: ['Weekly Tasks', '每周任务', '每週任務'],
  tab_task_daily: ['Today', '今日', '今日'],
  tab_task_weekly: ['This week', '本周', '本週'],
  toast_signed_in: ['Today is counted. See you tomorrow!', '今天已经算上了，明天见！', '今天已經算上了，明天見！'],

  title_bounty: ['Bounties', '悬赏', '懸賞'],
  lb_bounty_count: ['Left today: %s', '今日剩余：%s次', '今日剩餘：%s次'],
  lb_bounty_cd: ['New bounties in %s', '%s后换新', '%s後換新'],
  lb_bounty_abroad: ['%s: %s', '%s：%s', '%s：%s'],
  lb_bounty_empty: ['The wind took this one.', '这张被风吹走了。', '這張被風吹走了。'],
  btn_bounty_accept: ['Accept', '接受', '接受'],
  btn_bounty_give_up: ['Give up', '放弃', '放棄'],
  btn_bounty_refresh: ['Swap', '换一批', '換一批'],
  lb_title_give_up: ['Give Up?', '放弃悬赏', '放棄懸賞'],
  lb_sure_give_up: [
    'The note goes back on the tree, and your progress is lost.',
    '悬赏会挂回树上，已有的进度将清零。',
    '懸賞會掛回樹上，已有的進度將歸零。',
  ],
  title_bounty_refresh: ['New Bounties', '刷新悬赏', '更換懸賞'],
  lb_bounty_refresh: [
    'Shake the tree for other bounties? The one you accepted stays.',
    '摇一摇树，换一批悬赏？已接受的悬赏会保留。',
    '搖一搖樹，換一批懸賞？已接受的懸賞會保留。',
  ],
  btn_bounty_shake: ['Shake', '摇一摇', '搖一搖'],
  lb_bounty_remain: ['Left today: %s', '今日剩余：%s次', '今日剩餘：%s次'],
  tk_bounty_0: ['Two a day, then I need my pen back.', '一天两张，然后把笔还给我。', '一天兩張，然後把筆還給我。'],
} satisfies Texts;
