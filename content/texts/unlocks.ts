import type { Texts } from './kit/texts.ts';

/** Announcements of functions (by `GD.FuncId`) and challenges, and what is said between the main tasks. */
export default {
  title_unlock_func: ['Something New', '新功能开放', '新功能開放'],
  lb_tap_to_go_on: ['Tap to go on', '点击继续', '點擊繼續'],

  func_name_0: ['Map', '地图', '地圖'],
  func_text_0: [
    'See where you are, and hop to any lit portal.',
    '看看自己在哪儿，还能跳到点亮的光门。',
    '看看自己在哪裡，還能跳到點亮的光門。',
  ],
  func_name_1: ['Pocket Gate', '回城门', '回城門'],
  func_text_1: [
    'Put it down in the field. It takes you home and back.',
    '在野外放下它，回镇再回来都很快。',
    '在野外放下它，回鎮再回來都很快。',
  ],
  func_name_2: ['Heroes', '英雄', '英雄'],
  func_text_2: [
    'Level up your friends and hand out gear in the town.',
    '在镇上给伙伴升级、换装备。',
    '在鎮上給夥伴升級、換裝備。',
  ],
  func_name_4: ['Team', '队伍', '隊伍'],
  func_text_4: [
    'So many friends. Choose who comes along.',
    '伙伴比位子多了，选一选带谁出门。',
    '夥伴比位子多了，選一選帶誰出門。',
  ],
  func_name_5: ['Task Board', '任务板', '任務板'],
  func_text_5: [
    'Small jobs for every day and week, with chests.',
    '每天每周都有小任务，做完开宝箱。',
    '每天每週都有小任務，做完開寶箱。',
  ],
  func_name_7: ['Camp', '露营', '露營'],
  func_text_7: [
    'Light a fire in the field. The team fights by itself.',
    '在野外生一堆火，队伍会自己战斗。',
    '在野外生一堆火，隊伍會自己戰鬥。',
  ],
  func_name_8: ['Team Magic', '队伍魔法', '隊伍魔法'],
  func_text_8: [
    'Make it in the workshop and cast it in a fight.',
    '在工坊做好，战斗时放出来。',
    '在工坊做好，戰鬥時放出來。',
  ],
  func_name_9: ['Bounties', '悬赏', '懸賞'],
  func_text_9: [
    'Pick a bounty, do the job and collect the reward.',
    '揭一张悬赏，办完事就领赏。',
    '揭一張懸賞，辦完事就領賞。',
  ],
  func_name_12: ['Houses', '建筑', '建築'],
  func_text_12: [
    'Visit any lit house without walking there.',
    '点亮的房子，不用走过去也能进。',
    '點亮的房子，不用走過去也能進。',
  ],
  func_name_17: ['Lantern Pass', '灯笼证', '燈籠證'],
  func_text_17: [
    'Gather Lantern Light for a month of gifts. Look under Benefits.',
    '收集灯笼光，整月都有礼物。在“福利”里。',
    '收集燈籠光，整月都有禮物。在「福利」裡。',
  ],
  func_name_19: ['Packs', '礼包', '禮包'],
  func_text_19: [
    'Daily and weekly bundles for those in a hurry.',
    '每日和每周礼包，给心急的人准备。',
    '每日和每週禮包，給心急的人準備。',
  ],
  func_name_25: ['Benefits', '福利', '福利'],
  func_text_25: ['A gift for every day that you drop by.', '每天来看看，都有礼物拿。', '每天來看看，都有禮物拿。'],
  func_name_30: ['Rankings', '排行榜', '排行榜'],
  func_text_30: [
    'See who shines brightest. Look under More.',
    '看看谁最亮。在“更多”里。',
    '看看誰最亮。在「更多」裡。',
  ],

  ch_unlock_0: [
    'Climb floor by floor. Start in the Challenge Hall.',
    '一层一层往上爬。去挑战大厅开始。',
    '一層一層往上爬。去挑戰大廳開始。',
  ],
  ch_unlock_1: [
    'Coins are waiting. Start in the Challenge Hall.',
    '铜币在等你。去挑战大厅开始。',
    '銅幣在等你。去挑戰大廳開始。',
  ],
  ch_unlock_2: [
    'Keep the light safe. Start in the Challenge Hall.',
    '守住那盏灯。去挑战大厅开始。',
    '守住那盞燈。去挑戰大廳開始。',
  ],
  ch_unlock_3: [
    'How far down do you dare? Start in the Challenge Hall.',
    '敢下到多深？去挑战大厅开始。',
    '敢下到多深？去挑戰大廳開始。',
  ],
  ch_unlock_4: [
    'A new boss every day. Start in the Challenge Hall.',
    '每天换一位首领。去挑战大厅开始。',
    '每天換一位首領。去挑戰大廳開始。',
  ],
  ch_unlock_5: [
    'Somebody waits in the dark. Start in the Challenge Hall.',
    '有人在黑暗里等着。去挑战大厅开始。',
    '有人在黑暗裡等著。去挑戰大廳開始。',
  ],

  tk_pub_0: ["I'm warm all over!", '我浑身都暖起来了！', '我渾身都暖起來了！'],
  tk_pub_1: [
    "The Taproom's fire is out. Bring wood, friends will follow.",
    '酒馆的火灭了。带木头来，朋友就会跟着来。',
    '酒館的火滅了。帶木頭來，朋友就會跟著來。',
  ],
  tk_dewey: ['Page one: say hello. Hello.', '第一页：先问好。你好。', '第一頁：先問好。你好。'],
  tk_map_0: [
    'Every open portal is a free step on the map.',
    '每开一道光门，地图上就能少走一段路。',
    '每開一道光門，地圖上就能少走一段路。',
  ],
  tk_lv_up: ['Level up! The whole town cheers.', '升级啦！全镇都在欢呼。', '升級啦！全鎮都在歡呼。'],
  tk_burdock: ['You look huggable. That is a warning.', '你看起来很好抱。这是警告。', '你看起來很好抱。這是警告。'],
  tk_p_0: [
    'I counted my fears. One less today.',
    '我数了数害怕的东西，今天少了一个。',
    '我數了數害怕的東西，今天少了一個。',
  ],
  tk_n_0: [
    'Big ones hit slowly. Watch the red ground.',
    '大个子出手慢，当心地上的红圈。',
    '大個子出手慢，當心地上的紅圈。',
  ],
  tk_g_0: [
    'Stumpjaw says you are rude. Come to my throne, then.',
    '大嘴树桩说你没礼貌。那就到我的王座来吧。',
    '大嘴樹樁說你沒禮貌。那就到我的王座來吧。',
  ],
  tk_w1_0: [
    'Do you smell salt? There are more flames out there.',
    '闻到盐味了吗？外面还有别的火苗呢。',
    '聞到鹽味了嗎？外面還有別的火苗呢。',
  ],
} satisfies Texts;
