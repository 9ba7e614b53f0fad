import { openTown } from '../town/walk.tsx';
import { samplePlayer } from './samplePlayer.ts';
import { screens } from './screens.ts';

/** A way to show things that need more than their prefab: a screen with its data, a fight at its height. */
export interface Opener {
  opens(name: string): boolean;
  open(name: string): void | Promise<void>;
}

/** The first that takes a name opens it; a prefab that none takes is shown by itself. */
export const openers: Opener[] = [
  {
    opens: (name) => name in screens,
    async open(name) {
      await openTown();
      samplePlayer();
      screens[name]();
    },
  },
];
