import { CCD } from '../base/define/CCD.ts';
import { screens } from './screens.ts';
import type { Game } from './startGame.ts';

/** A way to show things that need more than their prefab: a screen with its data, the game as it starts. */
export interface Opener {
  opens(name: string): boolean;
  open(name: string, game: Game): Promise<void>;
}

/** The first that takes a name opens it; a prefab that none takes is shown by itself. */
export const openers: Opener[] = [
  {
    opens: (name) => name === 'start',
    async open(_name, game) {
      const { beginBoot } = await import('./boot.ts');
      const wanted = new URLSearchParams(location.search).get('channel');
      const channel = Object.values(CCD.ChannelId).find((id) => String(id) === wanted);
      await beginBoot(game, { channel, language: game.platform.language.replace('tw', 'hk') });
    },
  },
  {
    opens: (name) => /^looks-\d+$/.test(name),
    open: async (name, game) => (await import('./lookSheet.tsx')).openLookSheet(Number(name.split('-')[1]), game),
  },
  {
    // "all" stops at the town, where one sample after another is opened later.
    opens: (name) => name === 'all' || name in screens,
    async open(name, game) {
      const { openTown } = await import('./openTown.ts');
      await openTown(game);
      (await import('./pretendBuild.ts')).pretendBuild(new URLSearchParams(location.search));
      screens[name]?.();
    },
  },
];
