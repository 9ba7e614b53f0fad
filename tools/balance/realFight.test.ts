import { expect, test, vi } from 'vitest';
import { GRecord } from '../../src/record/GRecord.ts';
import { getRecordString, savingOnce } from '../../src/record/saving/save.ts';
import { fight, foeAt, type Outcome } from './fight.ts';
import { FIGHTS } from './figures.ts';
import { playHearthwold } from './journey.ts';
import { realFight } from './realFight.ts';
import { startGame } from './startGame.ts';

const ADVICE = 'if the fight is as it should be, adjust the estimates in tools/balance/fight.ts';

/** The records of players who have just arrived in world 1, with the estimates for their sample fights. */
async function arrivals(count: number) {
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
  const platform = await startGame();
  return Array.from({ length: count }, () => {
    GRecord.loadStartRecord();
    savingOnce(() => playHearthwold(platform, 1.35));
    const estimates = FIGHTS.map(({ foes, level }) => fight(foes.map((foe) => foeAt(foe, level))));
    return { record: getRecordString(), estimates };
  });
}

const total = (outcomes: Outcome[], key: keyof Outcome) => outcomes.reduce((sum, outcome) => sum + outcome[key], 0);
const deviation = (real: Outcome[], estimated: Outcome[], key: keyof Outcome) =>
  Math.abs(total(real, key) / total(estimated, key) - 1);

test('real fights agree with the estimates within a quarter', async () => {
  const players = await arrivals(6);
  const real: Outcome[] = [];
  for (const [seed, { record }] of players.entries()) {
    for (const { foes, level } of FIGHTS) real.push(await realFight({ record, foes, level, seed }));
  }
  // Any new hero gives these players other teams. The few fights of one kind scatter too much for this, but their sum
  // does not; `npm run balance` shows each kind. What hp a boss costs can change several times over with one healer.
  const estimated = players.flatMap(({ estimates }) => estimates);
  const isGroup = (_: Outcome, index: number) => FIGHTS[index % FIGHTS.length].foes.length > 1;
  expect(deviation(real, estimated, 'seconds'), ADVICE).toBeLessThan(0.25);
  expect(deviation(real.filter(isGroup), estimated.filter(isGroup), 'lost'), ADVICE).toBeLessThan(0.25);
}, 600_000);

test('the same seed gives the same fight, and another seed another', async () => {
  const [{ record }] = await arrivals(1);
  const play = (seed: number) => realFight({ record, foes: [111, 101, 102], level: 27, seed });
  const first = await play(1);
  expect(await play(2)).not.toEqual(first);
  expect(await play(1)).toEqual(first);
});
