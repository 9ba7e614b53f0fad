// The components that orders act on sit on the runner's node. They are found by name, so that they can use the
// interpreter without an import cycle.
import type { VeskEvent } from '../../scripts/VeskEvent.ts';
import type { Enemy } from '../enemies/Enemy.ts';
import type { Hero } from '../heroes/Hero.ts';
import type { InteractObj } from '../objects/InteractObj.ts';

export const heroOf = (event: VeskEvent) => event.getScript().getComponent<Hero>('Hero');
export const enemyOf = (event: VeskEvent) => event.getScript().getComponent<Enemy>('Enemy');
export const objectOf = (event: VeskEvent) => event.getScript().getComponent<InteractObj>('InteractObj');
