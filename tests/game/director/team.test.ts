import { expect, test } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { distance } from '../../../src/battle/fighters/geometry.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { input } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { startFight } from '../../../tools/fight.ts';

const { Wood, Meat, Exp } = GD.ItemId;

const magicOfType = (type: number) => [...DBManager.getDb('TeamMagic')!.values()].find((row) => row.type === type)!;

test('a team follows the controls, harvests, fights and collects on the first map', async () => {
  const fight = await startFight({ map: 0, heroes: [10, 20], level: 3 });
  const start = heroMgr.node.position;
  input().keyDown('KeyD');
  await fight.play(0.5);
  input().keyUp('KeyD');
  expect(heroMgr.node.x).toBeGreaterThan(start.x + 100);

  const before = [Wood, Meat, Exp].map((item) => GRecord.getResItemCount(item));
  const nearest = <T extends { node: { x: number; y: number } }>(things: readonly T[]) =>
    things.toSorted((a, b) => distance(a.node, heroMgr.node) - distance(b.node, heroMgr.node))[0];
  await fight.walkTo(nearest(game.map.collections).node.position);
  await fight.until(() => GRecord.getResItemCount(Wood) > before[0]);
  const foe = nearest(fight.foes);
  await fight.walkTo(foe.node.position);
  await fight.until(() => !foe.isAlive());
  expect(GRecord.getResItemCount(Meat)).toBeGreaterThan(before[1]);
  expect(GRecord.getResItemCount(Exp)).toBeGreaterThan(before[2]);
  for (const { node } of fight.heroes) expect(distance(node, heroMgr.node)).toBeLessThan(2 * heroMgr.activityR);
});

test('the same seed gives the same fight', async () => {
  const outcome = async (seed: number) => {
    const fight = await startFight({ heroes: [0, 10, 20], level: 20, seed });
    for (const id of [1, 2, 3, 11]) await fight.addFoe(id, { offset: { x: 250, y: id * 20 }, hp: 1e6 });
    await fight.play(10);
    return [...fight.heroes, ...fight.foes].map(({ hp, node }) => [hp, node.x, node.y]);
  };
  const first = await outcome(1);
  expect(await outcome(2)).not.toEqual(first);
  expect(await outcome(1)).toEqual(first);
});

test('a change of the selection keeps the heroes who stay', async () => {
  const fight = await startFight({ heroes: [10, 20] });
  const [pip, burdock] = fight.heroes;
  MainHeroManager.unselectHero(20);
  GRecord.unlockHero(0, true, false);
  GConfig.emitEvent(GD.OnMessage.ChangeHero);
  expect([fight.heroes.map(({ id }) => id), fight.heroes[0] === pip, burdock.isValid]).toEqual([[10, 0], true, false]);
});

test('a damaging magic hits only what is on screen; a healing one heals by percent', async () => {
  const fight = await startFight();
  const foes = [await fight.addFoe(1, { hp: 1e9 }), await fight.addFoe(1, { hp: 1e9, offset: { x: 900, y: 0 } })];
  const [blast, heal] = [magicOfType(0), magicOfType(2)];
  game.useTeamMagic(blast.id);
  expect(foes.map(({ hp }) => 1e9 - hp)).toEqual([blast.value, 0]);
  const [hero] = fight.heroes;
  hero.hp = 1;
  game.useTeamMagic(heal.id);
  expect(hero.hp).toBeCloseTo(Math.min(1 + (hero.hpMax * heal.value) / 100, hero.hpMax));
});
