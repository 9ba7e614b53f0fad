// The components that orders act on sit on the runner's node. They are found by name, so that they can use the
// interpreter without an import cycle.
import type { Component } from '../../engine/index.ts';
import type { VeskEvent } from '../../scripts/VeskEvent.ts';
import type { Enemy } from '../enemies/Enemy.ts';
import type { Hero } from '../heroes/Hero.ts';

/** What scripts ask of an interactive object. */
export interface ScriptedObject extends Component {
  parseOrder_setAction(clip: string, loop: boolean): void;
  parseOrder_interactOver(): void;
  parseOrder_cameraFocus(on: boolean): void;
  parseOrder_addEffect(name: string, x: number, y: number): void;
}

export const heroOf = (event: VeskEvent) => event.getScript().getComponent<Hero>('Hero');
export const enemyOf = (event: VeskEvent) => event.getScript().getComponent<Enemy>('Enemy');
export const objectOf = (event: VeskEvent) => event.getScript().getComponent<ScriptedObject>('InteractObj');
