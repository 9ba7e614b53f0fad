import type { Texts } from './kit/texts.ts';

/** The benefit hub with its funds, gift pass and sign-in, and the battle pass. */
export default {
  lb_tg_fund_grow: ['Growth', '成长', '成長'],
  lb_tg_fund_rec: ['Pub', '酒馆', '酒館'],
  lb_tg_princess: ['Lantern', '灯笼', '燈籠'],
  lb_tg_month: ['Sign-in', '签到', '簽到'],
  icon_fund: ['Fund', '基金', '基金'],

  battle_pass_free: ['Free', '免费', '免費'],
  toast_no_fund0: ['Unlock the Plus track first.', '请先解锁进阶奖励。', '請先解鎖進階獎勵。'],
  toast_no_fund1: ['Unlock the Grand track first.', '请先解锁豪华奖励。', '請先解鎖豪華獎勵。'],

  title_fund: ['Growth Fund', '成长基金', '成長基金'],
  lb_fund_desc0: ['It grows with your team’s level.', '队伍越成长，收获越丰厚。', '隊伍越成長，收穫越豐厚。'],
  lb_fund_reward1: ['Plus', '进阶', '進階'],
  lb_fund_reward2: ['Grand', '豪华', '豪華'],
  lb_fund_sell_out: ['This track is yours.', '已解锁这份基金。', '已解鎖這份基金。'],
  toast_level_min: ['Your team’s level is too low.', '队伍等级还不够。', '隊伍等級還不夠。'],
  title_fund_tip: ['Growth Fund', '基金说明', '基金說明'],
  lb_fund_info: [
    'Raise your team’s level to claim the rewards. A track that you unlock later also pays for the levels you have passed. The fund never expires.',
    '提升队伍等级即可领取奖励。之后解锁的基金，也能领取已达到等级的奖励。基金永不过期。',
    '提升隊伍等級即可領取獎勵。之後解鎖的基金，也能領取已達到等級的獎勵。基金永不過期。',
  ],
  lb_reward_adjust_title: ['More for You', '奖励调整', '獎勵調整'],
  lb_reward_adjust_tips: [
    'The fund’s rewards were raised. You get the difference for those you have claimed.',
    '基金奖励已提高，已领取的部分将补发差额。',
    '基金獎勵已提高，已領取的部分將補發差額。',
  ],

  title_fund_recruit: ['Pub Fund', '酒馆基金', '酒館基金'],
  lb_fund_rec_desc0: ['Every new friend pays off.', '每位新朋友都有回报。', '每位新朋友都有回報。'],
  lb_recruit_count: ['Recruits: %s', '已招募：%s', '已招募：%s'],
  toast_no_recruit_count: ['Recruit more heroes first.', '招募次数还不够。', '招募次數還不夠。'],
  title_fund_rec_tip: ['Pub Fund', '基金说明', '基金說明'],
  lb_fund_rec_info: [
    'Every hero you recruit at the pub counts. The season ends on %s/%s/%s; then the count, unclaimed rewards and unlocked tracks are reset.',
    '在酒馆每招募一位英雄计一次。本期于%s年%s月%s日结束，届时招募次数、未领取的奖励和已解锁的基金都会重置。',
    '在酒館每招募一位英雄計一次。本期於%s年%s月%s日結束，屆時招募次數、未領取的獎勵和已解鎖的基金都會重置。',
  ],
  lb_fund_rec_time_tip: ['Last Orders', '即将结束', '即將結束'],
  lb_fund_rec_time_tip_content: [
    'The Pub Fund’s season is ending. Days left after today: %s.',
    '本期酒馆基金即将结束，今天过后还剩%s天。',
    '本期酒館基金即將結束，今天過後還剩%s天。',
  ],

  title_gift: ['Lantern Pass', '灯笼证', '燈籠證'],
  lb_gift_desc: ['Every task lights another lantern.', '每个任务都点亮一盏灯笼。', '每個任務都點亮一盞燈籠。'],
  lb_gift_reward1: ['Plus', '进阶', '進階'],
  lb_gift_reward2: ['Grand', '豪华', '豪華'],
  lb_gift_sell_out: ['This track is yours for the season.', '本期已解锁。', '本期已解鎖。'],
  lb_gift_buy_level: ['Buy levels', '购买等级', '購買等級'],
  lb_gift_buy_title: ['Up to Level %s', '升至%s级', '升至%s級'],
  lb_level_max: ['You are at the highest level.', '已达到最高等级。', '已達到最高等級。'],
  toast_gift_level: ['Your pass level is too low.', '灯笼证等级还不够。', '燈籠證等級還不夠。'],
  title_task: ['Tasks', '任务', '任務'],
  title_reward: ['Rewards', '奖励', '獎勵'],
  task_page_daily: ['Daily', '每日', '每日'],
  task_page_weekly: ['Weekly', '每周', '每週'],
  title_gift_tip: ['Lantern Pass', '灯笼证说明', '燈籠證說明'],
  lb_gift_info: [
    'Tasks give Lantern Light, and 100 of it make a level. The season ends on %s/%s/%s and has %s levels. Then the light, unclaimed rewards and unlocked tracks are reset.',
    '完成任务可获得灯笼光，每100点升一级。本期于%s年%s月%s日结束，共%s级。届时灯笼光、未领取的奖励和已解锁的灯笼证都会重置。',
    '完成任務可獲得燈籠光，每100點升一級。本期於%s年%s月%s日結束，共%s級。屆時燈籠光、未領取的獎勵和已解鎖的燈籠證都會重置。',
  ],
  lb_gift_tip: ['Last Lanterns', '即将结束', '即將結束'],
  lb_gift_tip_content: [
    'The Lantern Pass’s season is ending. Days left after today: %s.',
    '本期灯笼证即将结束，今天过后还剩%s天。',
    '本期燈籠證即將結束，今天過後還剩%s天。',
  ],

  title_sign_in_mon: ['Good Morning!', '每月签到', '每月簽到'],
  btn_sign_in: ['Sign in', '签到', '簽到'],
  btn_sign_in_extra: ['Make up', '补签', '補簽'],
  lb_free_extra: ['Free: %s', '免费：%s次', '免費：%s次'],
  lb_attend_mon: ['Days signed: %s', '本月已签%s天', '本月已簽%s天'],
  lb_attend_day: ['%s days', '满%s天', '滿%s天'],

  title_battle_pass: ['Season Pass', '赛季通行证', '賽季通行證'],
  lb_pass_prize: ['A friend waits at the top!', '山顶有位朋友在等你！', '山頂有位朋友在等你！'],
  lb_pass_climbed: ['Levels climbed: %s', '已攀升%s级', '已攀升%s級'],
  btn_pass_level: ['Level up', '升一级', '升一級'],
  title_pass_raised: ['Better Rewards', '战令奖励提高补偿', '戰令獎勵提高補償'],
  lb_pass_raised: [
    'This update raised the rewards of the pass.\nYou get them again up to your level.',
    '本次更新大幅提高了战令奖励\n根据您当前的战令等级补发奖励',
    '本次更新大幅提高了戰令獎勵\n根據您當前的戰令等級補發獎勵',
  ],
} satisfies Texts;
