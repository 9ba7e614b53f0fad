/** A text in English, simplified and traditional Chinese. */
type Translations<T = string> = readonly [english: T, simplified: T, traditional: T];

/** What the page says by itself, when the game cannot. */
const TEXTS = {
  // Some browsers refuse for two minutes after their graphics process has crashed twice.
  cannotDraw: [
    'This browser cannot draw the game. Try again in a few minutes, switch on hardware acceleration (WebGL), ' +
      'update the browser or try another one.',
    '此浏览器无法显示游戏画面。请过几分钟再试，或开启硬件加速（WebGL）、更新浏览器、换一个浏览器。',
    '此瀏覽器無法顯示遊戲畫面。請過幾分鐘再試，或開啟硬體加速（WebGL）、更新瀏覽器、換一個瀏覽器。',
  ],
  pictureLost: ['The picture was lost.', '游戏画面丢失了。', '遊戲畫面遺失了。'],
  notLoaded: [
    'The game could not be loaded. Check the connection and try again.',
    '游戏加载失败，请检查网络后重试。',
    '遊戲載入失敗，請檢查網路後重試。',
  ],
  newBuild: [
    'A newer version of the game is ready. Until you load it, parts of this one cannot open. Your progress is kept.',
    '游戏有新版本了。更新之前，部分内容无法打开。游戏进度会保留。',
    '遊戲有新版本了。更新之前，部分內容無法開啟。遊戲進度會保留。',
  ],
  update: ['Update', '更新', '更新'],
  forbidden: [
    'This browser does not let the game keep your progress: it will be gone when you close the page. ' +
      'Allow cookies and site data, then load the page again.',
    '此浏览器不允许保存游戏进度，关闭页面后进度会丢失。请允许 Cookie 和网站数据，然后重新加载页面。',
    '此瀏覽器不允許儲存遊戲進度，關閉頁面後進度會遺失。請允許 Cookie 和網站資料，然後重新載入頁面。',
  ],
  full: [
    'The storage of this browser is full. Free some space, or your progress will be gone when you close the page.',
    '浏览器的存储空间已满。请清理出一些空间，否则关闭页面后进度会丢失。',
    '瀏覽器的儲存空間已滿。請清理出一些空間，否則關閉頁面後進度會遺失。',
  ],
  openElsewhere: [
    'The game is open in another tab. This one has stopped, so that your progress stays safe.',
    '游戏已在另一个标签页中打开。为了保护进度，这个标签页已停止。',
    '遊戲已在另一個分頁中開啟。為了保護進度，這個分頁已停止。',
  ],
  playHere: ['Play here', '在这里玩', '在這裡玩'],
  again: ['Try again', '重试', '重試'],
  goOn: ['Play on', '继续游戏', '繼續遊戲'],
} satisfies Record<string, Translations>;

/** Chooses the one for a device language such as "zh-tw". */
export function inLanguage<T>(language: string, [english, simplified, traditional]: Translations<T>): T {
  if (!language.startsWith('zh')) return english;
  return language === 'zh-cn' || language === 'zh-sg' ? simplified : traditional;
}

/** One of the page's own texts in the language of the device. */
export const pageText = (name: keyof typeof TEXTS, language: string): string => inLanguage(language, TEXTS[name]);
