import type { ComponentOf } from '../../base/assets/Components.ts';
import type { AD } from '../../base/define/AD.ts';
import type { Component } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const RETRY_DELAY = 3;

/** Opens a screen that ends a fight. The player cannot go on without it, so it is retried while `owner` exists. */
export function openResult<Name extends AD.CptName>(
  owner: Component,
  name: Name,
  init: (view: ComponentOf<Name>) => void,
): void {
  GViewTop.loadView(name, null, init, () => owner.scheduleOnce(() => openResult(owner, name, init), RETRY_DELAY));
}
