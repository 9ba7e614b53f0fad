import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { game } from '../running.ts';
import type { ViewChangeMap } from '../transition/ViewChangeMap.ts';

const { GamePause, GameResume } = GD.OnMessage;

/** Opens the transition screen above everything. Null if it does not load; the game then changes maps without it. */
export const loadTransition = (): Promise<ViewChangeMap | null> =>
  new Promise((resolve) =>
    GViewTop.loadView(AD.CptName.ViewChangeMap, GViewTop.instance?.m_ndEffect, resolve, () => resolve(null)),
  );

/** Opens the iris and then lets the world run. */
export async function openIris(view: ViewChangeMap | null): Promise<void> {
  if (view) await new Promise<void>((opened) => view.playOpenAnim(opened));
  GConfig.emitEvent(GameResume);
}

/**
 * Closes the iris, loads, swaps and opens the iris again. The world stays paused while `load` runs. If that gives null,
 * the player is told and the iris opens on what was there before. Resolves to whether the swap happened. A map change
 * that is asked for during another one does not take place.
 */
export async function behindIris<Loaded>(
  load: () => Promise<Loaded | null>,
  swap: (loaded: Loaded) => void,
): Promise<boolean> {
  const director = game;
  if (director.isTravelling) return false;
  director.isTravelling = true;
  try {
    return await changeWorld(load, swap);
  } finally {
    director.isTravelling = false;
  }
}

async function changeWorld<Loaded>(
  load: () => Promise<Loaded | null>,
  swap: (loaded: Loaded) => void,
): Promise<boolean> {
  const director = game;
  GConfig.emitEvent(GamePause);
  const view = await loadTransition();
  if (view) await new Promise<void>((closed) => view.initView(closed));
  const loaded = await load();
  if (!director.isValid) return false;
  GConfig.emitEvent(GameResume);
  try {
    if (loaded) swap(loaded);
    else GViewTop.showDictToast('toast_request_fail');
  } finally {
    await openIris(view);
  }
  return loaded !== null;
}
