import type { ComponentOf } from '../base/assets/Components.ts';
import { DBManager } from '../base/data/DBManager.ts';
import type { AD } from '../base/define/AD.ts';
import type { HeroData } from '../base/tables/heroes.ts';
import { type Replacements, replaceMembers } from '../base/utils/replaceMembers.ts';
import { GViewTop } from './GViewTop.ts';

/**
 * The default export of a `*.sample.ts` file: ways to open a screen with sample data, over a game some weeks old. One
 * bears the screen's name and variants add to it, as in "ViewForge-empty". The developer panel, `npm run shot` and
 * the all-screens test find them by glob; none of it ships.
 */
export type Samples = Readonly<Record<string, () => unknown>>;

/** A sample that opens a screen; `setUp` gives it its data, as whoever opens it in the game does. */
export const opening =
  <Name extends AD.CptName>(name: Name, setUp?: (view: ComponentOf<Name>) => void) =>
  (): void =>
    GViewTop.loadView(name, null, setUp);

/** A sample that repeats a short-lived effect, so that it can be looked at. */
export const repeating = (show: () => void) => (): void => GViewTop.instance?.schedule(show, 0.6, 8, 0);

/** Creates the tooltip of items and its touch spark, as the real start does. */
export function loadTooltip(): void {
  const layer = GViewTop.instance?.topGameUI;
  if (!layer?.child('ViewItemInfo')) GViewTop.loadView('ViewItemInfo', layer);
}

/** The row of a hero that a sample shows. */
export function sampleHero(id: number): HeroData {
  const hero = DBManager.getHeroData(id);
  if (!hero) throw new Error(`There is no hero ${id}`);
  return hero;
}

const undoSteps: (() => void)[] = [];

/** Replaces members of a service, such as the channel's prices or a server call, until the next sample opens. */
export function pretend<T extends object>(service: T, values: Replacements<T>): void {
  undoSteps.push(replaceMembers(service, values));
}

export function stopPretending(): void {
  for (const undo of undoSteps.splice(0).reverse()) undo();
}
