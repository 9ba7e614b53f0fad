import type { Texts } from './kit/texts.ts';

/** What the game tells about rewards and news. */
export default {
  lb_mc_box_tips: [
    'Open the gift in your bag and pick one item.',
    '在背包里打开礼物，选一件带走。',
    '在背包裡打開禮物，選一件帶走。',
  ],

  title_notice: ['Notices', '公告', '公告'],
  notice_page_0: ['News', '最新公告', '最新公告'],
  notice_page_1: ['Questions', '常见问题', '常見問題'],
  lb_go_event: ['To the event', '前往活动', '前往活動'],
  notice_none: [
    'No news today. The soup is warm and the lamps are lit.',
    '今天没有新消息。汤还热着，灯也亮着。',
    '今天沒有新消息。湯還熱著，燈也亮著。',
  ],
  notice_questions: [
    `1. Where has my saved game gone?
If you play on another device, log in with the same account. Before you change, leave the game while you are online, so that it is saved to your account.

2. Why does no ad play?
Sometimes there is none for you. Wait a while, then try again.

Thank you for playing with us!`,
    `1. 我的存档怎么不见了？
换设备玩的时候，请用同一个账号登录。换之前请在联网时退出游戏，进度就会保存到账号里。

2. 为什么广告放不出来？
有时候暂时没有合适的广告，过一会儿再试试吧。

谢谢你和我们一起玩！`,
    `1. 我的存檔怎麼不見了？
換裝置玩的時候，請用同一個帳號登入。換之前請在連線時離開遊戲，進度就會儲存到帳號裡。

2. 為什麼廣告播不出來？
有時候暫時沒有合適的廣告，過一會兒再試試吧。

謝謝你和我們一起玩！`,
  ],
  // For the channel whose publisher answers the players itself.
  notice_service: [
    `How to reach the support of "Gloobs":

1. Follow the official account of Pelvar and write to us there. A gift waits for everybody who follows it.

2. Tap Support when you log in, or later under More, and scan the code that shows.

Thank you for playing with us!`,
    `怎样联系《Gloobs》官方客服：

1. 关注 Pelvar 官方公众号，直接给我们留言，关注就送一份礼物。

2. 在登录界面或游戏的“更多”里点“客服”，扫一扫二维码。

谢谢你和我们一起玩！`,
    `怎樣聯絡《Gloobs》官方客服：

1. 追蹤 Pelvar 官方帳號，直接給我們留言，追蹤就送一份禮物。

2. 在登入畫面或遊戲的「更多」裡點「客服」，掃描 QR Code。

謝謝你和我們一起玩！`,
  ],
  notice_welcome: [
    'Welcome to Gloobs! Bring the light home, one lamp after the other.',
    '欢迎来到《Gloobs》！把光一盏一盏地带回家吧。',
    '歡迎來到《Gloobs》！把光一盞一盞地帶回家吧。',
  ],
} satisfies Texts;
