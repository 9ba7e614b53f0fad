import type { Texts } from './kit/texts.ts';

/** The launch and loading screens. They show before the dictionary is loaded, so src/start also imports this file. */
export default {
  start_sign_in: ['Sign-in', '登录', '登入'],
  start_sign_in_google: ['Google Sign-in', 'Google登录', 'Google登入'],
  start_sign_in_qoo: ['Google Sign-in', '登录', '登入'],
  start_visitor: ['Visitor Login', '游客登录', '遊客登入'],
  start_signing_in: ['Signing in...', '正在登录...', '正在登入...'],

  start_info_0: ['Loading database...', '加载数据库...', '載入資料庫...'],
  start_info_1: ['Logging in...', '登录中...', '登錄中...'],
  start_info_2: ['Loading subpackages...', '加载分包...', '載入分包...'],
  start_info_3: ['Loading music...', '初始化音乐...', '初始化音樂...'],
  start_info_4: ['Loading script...', '初始化脚本...', '初始化腳本...'],
  start_info_5: ['Loading local data...', '初始化本地数据...', '初始化本地數據...'],
  start_info_6: ['Prepare to switch scenes...', '准备切换场景...', '準備切換場景...'],
  start_select_server: ['Please select server', '请选择服务器', '請選擇伺服器'],
  start_area_tag_0: ['New', '新服', '新服'],
  start_area_tag_1: ['Busy', '火爆', '火爆'],
  start_area_tag_2: ['Full', '已满', '已滿'],

  start_login_retrying: ['Login failed... Retrying', '登录失败...重试中', '登錄失敗...重試中'],
  start_area_full: ['Server is full', '区服已满', '區服已滿'],
  start_area_closed: ['This server has closed', '这个区服已关闭', '這個區服已關閉'],
  start_save_corrupted: ['Archive data is corrupted', '存档数据损坏', '存檔數據損壞'],

  start_retry: ['Try again', '重试', '重試'],
  start_no_server: [
    'The server does not answer. Check your connection and try again.',
    '服务器没有响应，请检查网络后重试。',
    '伺服器沒有回應，請檢查網路後重試。',
  ],
  start_login_refused: ['The server refused the login.', '服务器拒绝了这次登录。', '伺服器拒絕了這次登入。'],
  start_save_unreadable: [
    'Your saved game cannot be read. It has been left as it is.',
    '存档无法读取，已原样保留。',
    '存檔無法讀取，已原樣保留。',
  ],
  start_not_loaded: [
    'Part of the game did not arrive. Check your connection and try again.',
    '部分游戏内容没有加载，请检查网络后重试。',
    '部分遊戲內容沒有載入，請檢查網路後重試。',
  ],

  lb_low_version: [
    'This version of the game is too old. Please get the latest one from the official store.',
    '当前游戏版本过低，请前往官方渠道下载最新游戏。',
    '目前遊戲版本過低，請前往官方管道下載最新遊戲。',
  ],
  lb_current_version: ['Your version: %s', '当前版本：%s', '目前版本：%s'],
  lb_latest_version: ['Latest version: %s', '最新版本：%s', '最新版本：%s'],

  start_service: ['Support', '客服', '客服'],
  start_filing: ['Filing record', '备案信息', '備案資訊'],
  start_close: ['Close', '关闭', '關閉'],
  start_age_title: ['Age rating', '适龄提示', '適齡提示'],
  start_age_text: [
    'Gloobs is for players aged 8 and over. Its fights are cartoon fights. It offers purchases, so children should play with a parent.',
    '本游戏适合8周岁及以上的玩家。战斗为卡通风格。游戏内有付费内容，建议未成年人在家长监护下游玩。',
    '本遊戲適合8歲以上的玩家。戰鬥為卡通風格。遊戲內有付費內容，建議未成年人在家長陪同下遊玩。',
  ],
  start_healthy_play: [
    'Play in moderation, take breaks, and beware of scams.',
    '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。 适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
    '抵制不良遊戲，拒絕盜版遊戲。注意自我保護，謹防受騙上當。 適度遊戲益腦，沉迷遊戲傷身。合理安排時間，享受健康生活。',
  ],

  start_agree_title: ['Your Privacy', '隐私保护', '隱私保護'],
  start_agree: ['Agree', '同意', '同意'],
  start_decline: ['Exit', '退出', '退出'],
  // The links to the user agreement and to the privacy policy.
  start_privacy_notice: [
    'This game respects the privacy of all its players. It uses and shares your personal data only as its privacy policy says. You can read the %s and the %s.',
    '    本游戏尊重并保护所有用户的个人隐私权。为了给您提供更准确、更有个性化的服务，本游戏会按照隐私政策的规定使用和披露您的个人信息。可阅读%s和%s。',
    '    本遊戲尊重並保護所有使用者的個人隱私權。為了給您提供更準確、更個人化的服務，本遊戲會按照隱私政策的規定使用和揭露您的個人資訊。可閱讀%s和%s。',
  ],
  start_user_agreement: ['user agreement', '服务协议', '服務協議'],
  start_privacy_policy: ['privacy policy', '隐私政策', '隱私政策'],
} satisfies Texts;
