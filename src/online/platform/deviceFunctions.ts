import { engine } from '../../engine/index.ts';
import type { HostTools } from './createBrowserHost.ts';

/** Analytics calls, which the browser only logs. */
const REPORTS = [
  'takeData',
  'takeDataInt',
  'takeDataStr',
  'tdStartA',
  'tdLogin',
  'tdPageBegin',
  'tdPageEnd',
  'tdEvent',
  'jsAppFlyerEvent',
  'jsTapSetLevel',
  'jsTapTrackEvent',
  'jsTapSetUser',
  'jsTapSetServer',
  'jsTapSetName',
] as const;

/** Clipboard, links, sharing and exit. */
export function deviceFunctions({ platform, texts }: Omit<HostTools, 'answer'>) {
  const { page } = platform;
  const open = (address: string) => page.openUrl(address);
  const share = (text: string) => void page.share(text);
  return {
    ...Object.fromEntries(REPORTS.map((name) => [name, (...values: unknown[]) => console.debug(name, ...values)])),
    jsSetClipboardData: (text: string) => page.copyText(text),
    jsOpenUrl: open,
    openUrl: open,
    jsShare: (title: string, description: string, _image: string, link: string) =>
      void page.share([title, description].filter(Boolean).join('\n'), link),
    shareToTapForum: share,
    shareToWeChatMoment: share,
    jsUpdateGame: () => page.showEnd(texts.newer, texts.update),
    jsExitGame() {
      // The button press that leads here has to finish first.
      platform.setTimer(() => {
        engine.stop();
        page.showEnd(texts.left, texts.again);
      }, 0);
    },
  };
}
