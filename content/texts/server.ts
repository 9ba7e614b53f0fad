import type { Texts } from './kit/texts.ts';

/** What the game server's answers mean. The numbers are those of `ReplyCode`. */
export default {
  toast_enter_success: ["You followed a friend's link", '已通过好友的链接进入', '已透過好友的連結進入'],
  toast_err_code_1001: ['The server did not understand that', '服务器无法处理这个请求', '伺服器無法處理這個請求'],
  toast_err_code_1002: ['That is too much data for the server', '数据太大，服务器无法接收', '資料太大，伺服器無法接收'],
  toast_err_code_1003: ['This server area has closed', '这个区服已关闭', '這個伺服器已關閉'],
  toast_err_code_1004: ['This server area is full', '这个区服已满', '這個伺服器已滿'],
  toast_err_code_2002: ['You have been logged out', '登录已失效', '登入已失效'],
  toast_err_code_2003: ['This account is banned', '这个账号已被封禁', '這個帳號已被停權'],
  toast_err_code_2004: ['Only developers may do that', '只有开发者才能这样做', '只有開發者才能這樣做'],
  toast_err_code_2005: ['Another player uses that account', '这个账号已被其他玩家使用', '這個帳號已被其他玩家使用'],
  toast_err_code_2006: ['No player has that ID', '找不到这位玩家', '找不到這位玩家'],
  toast_err_code_3001: ['The server could not verify your data', '服务器无法验证你的数据', '伺服器無法驗證你的資料'],
  toast_err_code_4001: ['That order was not found', '找不到这个订单', '找不到這筆訂單'],
  toast_err_code_4002: ['That order is not paid yet', '这个订单还没有支付', '這筆訂單還沒有付款'],
  toast_err_code_5001: ['That is not a valid gift code', '礼包码无效', '禮包碼無效'],
  toast_err_code_5002: ['You have already used this code', '你已经用过这个礼包码了', '你已經用過這個禮包碼了'],
  toast_err_code_6001: ['You already liked this player today', '今天已经赞过这位玩家了', '今天已經讚過這位玩家了'],
  toast_err_code_6002: ['You cannot choose yourself', '不能选择自己', '不能選擇自己'],
  toast_err_code_6003: ['You have already done that', '你已经完成过了', '你已經完成過了'],
  toast_err_code_7001: ['That mail is gone', '这封邮件已不存在', '這封郵件已不存在'],
  // The gift-code screen's own check.
  toast_err_code_9999: ['Wait a moment, then try again', '请稍等一下再试', '請稍等一下再試'],
} satisfies Texts;
