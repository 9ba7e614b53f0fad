import type { ComponentOf } from '../../base/assets/Components.ts';
import type { AD } from '../../base/define/AD.ts';
import type { Component } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { holdInputFor } from '../director/holds.ts';

const RETRY_DELAY = 3;

/**
 * Opens a screen that ends a fight. The player cannot go on without it, so it is retried while `owner` exists, and until
 * it is there he can neither walk away nor travel.
 */
export function openResult<Name extends AD.CptName>(
  owner: Component,
  name: Name,
  init: (view: ComponentOf<Name>) => void,
): void {
  GViewTop.loadView(name, null, init, () => {
    const release = holdInputFor(owner.node);
    owner.scheduleOnce(() => {
      release();
      openResult(owner, name, init);
    }, RETRY_DELAY);
  });
}
