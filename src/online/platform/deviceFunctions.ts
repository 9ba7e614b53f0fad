import { engine } from '../../engine/index.ts';
import type { HostTools } from './createBrowserHost.ts';

/** What is only counted by services that a browser does not have. */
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

/** Clipboard, links, sharing and the way out. */
export function deviceFunctions({ platform, texts }: Omit<HostTools, 'answer'>) {
  const { page } = platform;
  const open = (address: string) => page.openUrl(address);
  const share = (text: string) => void page.share(text);
  return {
    ...Object.fromEntries(REPORTS.map((name) => [name, (...values: unknown[]) => console.debug(name, ...values)])),
    jsSetClipboardData: (text: string) => void page.copyText(text),
    jsOpenUrl: open,
    openUrl: open,
    jsShare: (title: string, description: string, _image: string, link: string) =>
      void page.share([title, description].filter(Boolean).join('\n'), link),
    shareToTapForum: share,
    shareToWeChatMoment: share,
    jsUpdateGame: () => page.showEnd(texts.newer, texts.update),
    jsExitGame() {
      // The press of the button that leads here still has to come to its end.
      platform.setTimer(() => {
        engine.stop();
        page.showEnd(texts.left, texts.again);
      }, 0);
    },
  };
}
