/** What the shell says. It starts before the game is installed, so it shares no code with it. */
export const STATUS_TEXTS = {
  checking: { simplified: '正在检查更新...', traditional: '正在檢查更新...', english: 'Checking for updates...' },
  downloading: { simplified: '正在下载...', traditional: '正在下載...', english: 'Downloading...' },
  downloadFailed: { simplified: '下载失败', traditional: '下載失敗', english: 'Download failed' },
  unzipping: { simplified: '正在解压...', traditional: '正在解壓...', english: 'Unzipping...' },
  unzipFailed: { simplified: '解压失败', traditional: '解壓失敗', english: 'Unzip failed' },
} as const;

export type Status = keyof typeof STATUS_TEXTS;
export type ShellLanguage = keyof (typeof STATUS_TEXTS)[Status];

export function shellLanguage(code: string): ShellLanguage {
  if (/^zh[-_]cn$/i.test(code)) return 'simplified';
  return /^zh[-_](hk|tw|mo)$/i.test(code) ? 'traditional' : 'english';
}
