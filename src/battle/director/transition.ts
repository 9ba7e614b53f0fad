import { AD } from '../../base/define/AD.ts';
import { pauseWorld, runBehindCover } from '../../base/events/worldPause.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { game } from '../running.ts';
import type { ViewChangeMap } from '../transition/ViewChangeMap.ts';

/** Opens the transition screen above everything. Null if it does not load; the game then changes maps without it. */
export const loadTransition = (): Promise<ViewChangeMap | null> =>
  new Promise((resolve) =>
    GViewTop.loadView(AD.CptName.ViewChangeMap, GViewTop.instance?.m_ndEffect, resolve, () => resolve(null)),
  );

/** Builds something new in the running world, behind the closed iris, and then opens the iris on a picture of it. */
export async function showThroughIris(view: ViewChangeMap | null, build: () => void | Promise<void>): Promise<void> {
  const uncover = runBehindCover();
  const resume = pauseWorld();
  try {
    await build();
  } finally {
    if (view) await new Promise<void>((opened) => view.playOpenAnim(uncover, opened));
    uncover();
    resume();
  }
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
  const resume = pauseWorld();
  try {
    const view = await loadTransition();
    if (view) await new Promise<void>((closed) => view.initView(closed));
    const loaded = await load();
    if (!director.isValid) return false;
    await showThroughIris(view, () => {
      if (loaded) swap(loaded);
      else GViewTop.showDictToast('toast_request_fail');
    });
    return loaded !== null;
  } finally {
    resume();
  }
}
