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
  const played: Outcome[] = [];
  for (const [index, { what, foes, level }] of FIGHTS.entries()) {
    const real: Outcome[] = [];
    for (const [seed, { record }] of players.entries()) real.push(await realFight({ record, foes, level, seed }));
    const estimated = players.map(({ estimates }) => estimates[index]);
    expect(deviation(real, estimated, 'seconds'), `${what}: ${ADVICE}`).toBeLessThan(0.25);
    played.push(...real);
  }
  // The hp lost in one kind of fight scatter too much for so few games; `npm run balance` shows them one by one.
  const estimated = players.flatMap(({ estimates }) => estimates);
  expect(deviation(played, estimated, 'lost'), `hp lost: ${ADVICE}`).toBeLessThan(0.25);
}, 600_000);

test('the same seed gives the same fight, and another seed another', async () => {
  const [{ record }] = await arrivals(1);
  const play = (seed: number) => realFight({ record, foes: [111, 101, 102], level: 27, seed });
  const first = await play(1);
  expect(await play(2)).not.toEqual(first);
  expect(await play(1)).toEqual(first);
});
