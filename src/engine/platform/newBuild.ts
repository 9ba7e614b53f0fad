import { engine } from '../core/Engine.ts';
import { pageText } from './pageTexts.ts';

/** Milliseconds in which a player who plays on is not asked again, however much is missing. */
const PAUSE = 60_000;

let isBusy = false;

/** If the host has another build than this page by now, the player may load it. The page saves when it goes. */
export async function offerNewBuild(): Promise<void> {
  if (isBusy) return;
  isBusy = true;
  try {
    const { page, language } = engine.platform;
    const buttons = [pageText('update', language), pageText('goOn', language)];
    if (await isReplaced()) {
      if ((await page.ask({ title: '', text: pageText('newBuild', language), buttons })) === 0) page.reload();
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  } catch {
    // Nothing arrives at the moment.
  } finally {
    isBusy = false;
  }
}

/** Whether the page would be another build of the game if it were loaded now. */
async function isReplaced(): Promise<boolean> {
  const answer = await fetch(location.href, { cache: 'no-cache' });
  const found = buildOf(new DOMParser().parseFromString(await answer.text(), 'text/html'));
  // A network that wants a login, or a host in trouble, answers with a page of its own.
  return !!found && found !== buildOf(document);
}

/** The name of the manifest that a built page belongs to. The pages of the development server name none. */
export const manifestIn = (page: Document): string | undefined =>
  page.querySelector<HTMLMetaElement>('meta[name=manifest]')?.content;

/** Tells builds apart by the names of their assets and their first script. Hosts may put others before that. */
const buildOf = (page: Document): string | undefined =>
  manifestIn(page) && `${manifestIn(page)} ${page.querySelector('script[src*="code/index-"]')?.getAttribute('src')}`;
