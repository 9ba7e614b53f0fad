import { expect, it } from 'vitest';
import { REST_HEIGHT, Reel } from './Reel.ts';

it.each([
  { name: '60 frames a second', frame: 1 / 60, skips: false },
  { name: '144 frames a second', frame: 1 / 144, skips: false },
  { name: 'frames longer than the spin', frame: 5, skips: false },
  { name: 'a skip', frame: 1 / 60, skips: true },
])('rests with the result in the window after any spin time, with $name', ({ frame, skips }) => {
  for (let hundredths = 200; hundredths <= 300; hundredths++) {
    const cards = [false, false, false, false];
    const reel = new Reel(hundredths / 100, (isResult) => {
      cards.shift();
      cards.push(isResult);
    });
    for (let frames = 0; frames < 600 && !reel.hasStopped; frames++) {
      if (skips && reel.canSkip) reel.skip();
      reel.step(frame);
    }
    expect([reel.hasStopped, reel.height, cards]).toEqual([true, REST_HEIGHT, [false, true, false, false]]);
  }
});
