import { beforeAll, describe, expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { closeScreens, staysBlocked } from '../../../src/dev/closeScreens.ts';
import { hearFaults } from '../../../src/dev/hearFaults.ts';
import { findOpenLayoutFaults } from '../../../src/dev/layoutFaults.ts';
import { sampleFiles, screens } from '../../../src/dev/screens.ts';
import type { Game } from '../../../src/dev/startGame.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { startSampleGame } from './sampleGame.ts';

/** Opens every sample in a language. Each language has a test file of its own, so that they run side by side. */
export function describeSamples(language: string): void {
  describe.each(Object.entries(sampleFiles))('%s', (_, samples) => {
    let game: Game;
    const faults: string[] = [];

    // Samples change the record, so those of each file get a game of their own.
    beforeAll(async () => {
      game = await startSampleGame();
      hearFaults((fault) => faults.push(String(fault)));
      GViewTop.setLanguage(language, false);
    });

    // An error of game code rejects `play`.
    it.each(Object.keys(samples))('%s opens and fits, and the game goes on after it', async (name) => {
      faults.length = 0;
      await Promise.all([screens[name](), game.play(2)]);
      faults.push(...findOpenLayoutFaults());
      await staysBlocked(game);
      await closeScreens(game);
      expect(faults).toEqual([]);
      expect([GConfig.curView, await staysBlocked(game)]).toEqual([GD.View.ViewNull, false]);
    });
  });
}
