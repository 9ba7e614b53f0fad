import type { Texts } from './kit/texts.ts';

/** What the game itself tells and asks: accounts, full bags, the server and what does not load. */
export default {
  toast_request_fail: ['No connection. Try again', '没有连上，请再试一次', '沒有連上，請再試一次'],
  toast_finish_first: ['Finish here first', '请先完成这里', '請先完成這裡'],
  // The names of what is missing.
  toast_load_missing: ['Some of the game is missing: %s', '有些内容没有加载：%s', '有些內容沒有載入：%s'],

  lb_ban_permission_tips: [
    'This account cannot play here. You can start with your other save slot.',
    '这个账号不能继续游戏。可以换另一份存档开始。',
    '這個帳號不能繼續遊戲。可以換另一份存檔開始。',
  ],
  btn_switch_account: ['Switch', '换存档', '換存檔'],
  title_cheat: ['Your Clock Runs Fast', '时钟走得太快', '時鐘走得太快'],
  lb_cheat_desc: [
    'The clock of this device runs too fast. Set it right, then start again.',
    '这台设备的时钟比实际时间走得快。请校准后重新进入游戏。',
    '這台裝置的時鐘比實際時間走得快。請校正後重新進入遊戲。',
  ],
  lb_login_error_exit_tips: [
    'Your login has ended. You may be playing on another device. Start again to go on.',
    '登录已失效，可能是在另一台设备上登录了。请重新进入游戏。',
    '登入已失效，可能是在另一台裝置上登入了。請重新進入遊戲。',
  ],

  lb_eqp_max_title: ['Too Much Gear', '装备太多', '裝備太多'],
  lb_eqp_max_tips: [
    'Your heroes carry more gear than the bag holds. Take some apart before you travel.',
    '英雄的装备装不下了。出发前先分解一些吧。',
    '英雄的裝備裝不下了。出發前先分解一些吧。',
  ],
  lb_tree_max_title: ['Too Many Leaves', '叶片太多', '葉片太多'],
  lb_tree_max_tips: [
    'There are more leaves than the bag holds. Take some apart before you travel.',
    '叶片装不下了。出发前先分解一些吧。',
    '葉片裝不下了。出發前先分解一些吧。',
  ],
  lb_remains_max_title: ['Too Many Relic Parts', '遗物配件太多', '遺物配件太多'],
  lb_remains_max_tips: [
    'There are more relic parts than the bag holds. Take some apart before you travel.',
    '遗物配件装不下了。出发前先分解一些吧。',
    '遺物配件裝不下了。出發前先分解一些吧。',
  ],
  btn_jump_to_decompose: ['To the bag', '去背包', '去背包'],

  title_bind_account: ['Keep Your Game', '保住进度', '保住進度'],
  lb_bind_tip: [
    'You play as a visitor. With an account, your game is safe on every device, and you get diamonds.',
    '你现在是游客。绑定账号后，进度在每台设备上都安全，还能得到露钻。',
    '你現在是遊客。綁定帳號後，進度在每台裝置上都安全，還能得到露鑽。',
  ],
  btn_bind_account: ['Bind', '绑定', '綁定'],
  toast_bind_success: ['Your game is safe now', '绑定成功', '綁定成功'],
  toast_bind_fail: ['The account could not be bound', '绑定失败', '綁定失敗'],
} satisfies Texts;
