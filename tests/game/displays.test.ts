import { expect, test, vi } from 'vitest';
import { bossMaze } from '../../content/tables/kit/mazes.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GConfig } from '../../src/base/events/GConfig.ts';
import { Enemy } from '../../src/battle/enemies/Enemy.ts';
import { distance } from '../../src/battle/fighters/geometry.ts';
import { game, heroMgr } from '../../src/battle/running.ts';
import { Component } from '../../src/engine/index.ts';
import { startFight } from '../../tools/fight.ts';

const [PIP, PUFFCAP] = [10, 1];
const TUESDAY = 1;

/** Counts the seconds of the game. */
class Clock extends Component {
  seconds = 0;
  protected override update(seconds: number) {
    this.seconds += seconds;
  }
}

/** Pictures a second, and the speed of the game. */
interface Display {
  rate: number;
  speed: number;
}

/** The damage that a hero deals to the ranked boss of a day in a minute of the game. */
async function damageToBoss({ rate, speed }: Display): Promise<number> {
  const fight = await startFight({ heroes: [PIP], level: 30 });
  game.enterMazeMap(bossMaze(TUESDAY), { curChallenge: GD.ChallengeType.Boss, curChId: TUESDAY });
  await fight.transition();
  vi.spyOn(fight.heroes[0], 'reduceHp').mockReturnValue(false);
  const [boss] = fight.foes;
  await fight.walkTo({ x: boss.node.x - 150, y: boss.node.y });
  GConfig.gameSpeed = speed;
  const before = Enemy.bossDmg;
  await fight.run.play(60 / speed, 1 / rate);
  return Enemy.bossDmg - before;
}

/** How far a foe walks in a second, and how many seconds after the end of its warning it lands with a leap. */
async function walkAndLeap({ rate, speed }: Display) {
  const fight = await startFight({ heroes: [PIP] });
  heroMgr.enabled = false;
  const foe = await fight.addFoe(PUFFCAP, { offset: { x: 420, y: 0 } });
  GConfig.gameSpeed = speed;
  const play = (seconds: number) => fight.run.play(seconds / speed, 1 / rate);
  await play(0.5);
  const { position } = foe.node;
  await play(1);
  const way = distance(position, foe.node);

  const clock = foe.node.addComponent(Clock);
  const late: number[] = [];
  let end = Number.NaN;
  const warn = foe.parseOrder_showAreaCircle.bind(foe);
  vi.spyOn(foe, 'parseOrder_showAreaCircle').mockImplementation((seconds, ...area) => {
    warn(seconds, ...area);
    end = clock.seconds + seconds;
  });
  vi.spyOn(foe, 'parseOrder_attack').mockImplementation(() => {
    if (end > 0) late.push(clock.seconds - end);
  });
  foe.skCDs = [0, 0];
  foe.skCounts.fill(99);
  await play(6);
  return { way, late: late[0] };
}

test('a fight is the same on every display, and at double speed', async () => {
  const play = async (display: Display) => ({
    damage: await damageToBoss(display),
    ...(await walkAndLeap(display)),
  });
  const usual = await play({ rate: 60, speed: 1 });
  expect(usual.damage).toBeGreaterThan(0);
  expect(usual.way).toBeGreaterThan(50);
  expect(usual.late).toBeCloseTo(0, 1);
  for (const display of [
    { rate: 10, speed: 1 },
    { rate: 30, speed: 1 },
    { rate: 144, speed: 1 },
    { rate: 60, speed: 2 },
  ]) {
    expect(await play(display), `${display.rate} Hz, speed ${display.speed}`).toEqual(usual);
  }
}, 60_000);
