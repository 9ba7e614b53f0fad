import { onTestFinished, vi } from 'vitest';
import type { EventName } from '../../../src/base/events/GameEvents.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { InteractManager } from '../../../src/battle/objects/InteractManager.ts';
import type { InteractObj } from '../../../src/battle/objects/InteractObj.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import { assets, Component, Node } from '../../../src/engine/index.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Fight } from '../../../tools/fight.ts';

/** The names of the screens that are asked for from now on. Only the transition really opens. */
export function interceptScreens(): string[] {
  const asked: string[] = [];
  const { loadView } = GViewTop;
  const spy = vi.spyOn(GViewTop, 'loadView').mockImplementation((name, ...rest) => {
    if (name === 'ViewChangeMap') loadView(name, ...rest);
    // Drops bring new heroes by chance.
    else if (name !== 'ViewGetNewHero') asked.push(name);
  });
  onTestFinished(() => spy.mockRestore());
  return asked;
}

/** An interactive object that only stands there. */
export class PlainObject extends Component {
  id = -1;
  lbName = null;
  initInfo(): void {}
  initNameLabel(): void {}
}

/** Has maps place `PlainObject`s, whatever the objects' prefabs and rules are. */
export function usePlainObjects(): void {
  const spy = vi
    .spyOn(InteractManager, 'createObj')
    .mockImplementation((id) => Object.assign(new Node().addComponent(PlainObject), { id }) as unknown as InteractObj);
  onTestFinished(() => spy.mockRestore());
}

/** The given events from now on, each as its name followed by its values. */
export function recordEvents(...names: EventName[]): unknown[][] {
  const events: unknown[][] = [];
  for (const name of names) GConfig.onEvent(name, (...values: unknown[]) => events.push([name, ...values]));
  return events;
}

export function failDownloads(): void {
  stub(assets.bundle('game')!, { load: () => Promise.reject(new Error('offline')) });
}

/** From now on only what has been downloaded before loads. */
export function loseConnection(): void {
  const bundle = assets.bundle('game')!;
  stub(bundle, {
    load(path, type) {
      const known = bundle.get(path, type);
      return known ? Promise.resolve(known) : Promise.reject(new Error('offline'));
    },
  });
}

export function killFoes(fight: Fight): void {
  for (const foe of fight.foes) foe.reduceHp(foe.hpMax * 100);
}

export function killTeam(): void {
  for (const hero of heroMgr.allHeros) {
    hero.invincibleCD = 0;
    hero.reduceHp(hero.hpMax * 1000);
  }
}

export const isInputBlocked = (): boolean => GViewTop.instance?.m_ndBlock.active === true;
