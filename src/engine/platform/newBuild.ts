import { engine } from '../core/Engine.ts';
import { pageText } from './pageTexts.ts';

let isLooking = false;

/** If the host has another build than this page by now, the player may load it. The page saves when it goes. */
export async function offerNewBuild(): Promise<void> {
  if (isLooking) return;
  isLooking = true;
  try {
    const { page, language } = engine.platform;
    const buttons = [pageText('update', language), pageText('goOn', language)];
    if ((await isReplaced()) && (await page.ask({ title: '', text: pageText('newBuild', language), buttons })) === 0)
      page.reload();
  } catch {
    // Nothing arrives at the moment.
  } finally {
    isLooking = false;
  }
}

/** Whether the page would get another first script or other assets if it were loaded now. */
async function isReplaced(): Promise<boolean> {
  const answer = await fetch(location.href, { cache: 'no-cache' });
  const now = await answer.text();
  const names = [...document.querySelectorAll('script[type=module][src], meta[name=manifest]')].map(
    (element) => element.getAttribute('src') ?? element.getAttribute('content') ?? '',
  );
  return answer.ok && !names.every((name) => now.includes(name));
}
