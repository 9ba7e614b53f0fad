import { expect, it } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { GAME_KEY } from '../../../src/record/saving/save.ts';
import { readRecord } from '../../../src/record/saving/storedRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { openTeam, pickBestTeam, toggleTeamMember } from '../bot/heroes.ts';
import { BURDOCK, FEN, MOSSY, own, PIP, startTown, WICK } from './town.ts';

/** The first four by id are the team. */
const startWithFive = () => startTown(() => own({ [PIP]: 1, [BURDOCK]: 2, [MOSSY]: 3, [WICK]: 4, [FEN]: 20 }));

const onMap = () => heroMgr.heros.map(({ id }) => id).sort((a, b) => a - b);

it('a full team refuses a hero; after a swap or the best pick the map has the chosen ones', async () => {
  const bot = await startWithFive();
  await toggleTeamMember(bot, FEN);
  expect(onMap()).toEqual([PIP, BURDOCK, MOSSY, WICK]);
  await toggleTeamMember(bot, MOSSY, FEN);
  expect(onMap()).toEqual([PIP, BURDOCK, WICK, FEN]);
  await pickBestTeam(bot);
  expect(onMap()).toEqual([BURDOCK, MOSSY, WICK, FEN]);
});

it('a hero whom only a newer build knows is not on the map, and keeps his level and his place', async () => {
  const [UNKNOWN, LEVEL] = [990, 5];
  const team = [PIP, UNKNOWN, BURDOCK];
  await startTown(() => {
    own({ [PIP]: 1, [BURDOCK]: 2, [UNKNOWN]: LEVEL });
    gameRecord.heroActEx = [[team, [], [], []]];
  });
  expect(onMap()).toEqual([PIP, BURDOCK]);
  GRecord.saveGameRecord();
  expect(GRecord.loadLocalGameRecord()).toBe(true);
  expect([GRecord.getSelectedHero(GD.TeamId.All, 0), GRecord.getHeroLv(UNKNOWN)]).toEqual([team, LEVEL]);
});

it('a hero whose weapon only a newer build knows fights with that of his class', async () => {
  const [UNKNOWN, UUID] = [9_999_999, 900];
  await startTown(() => {
    own({ [PIP]: 1, [BURDOCK]: 1 });
    gameRecord.resEqp.push([UUID, UNKNOWN]);
    GRecord.setHeroEquip0(PIP, UUID);
  });
  const [pip, burdock] = heroMgr.heros.map(({ skills }) => skills.skIds[0]);
  expect([GRecord.getHeroEquip0(PIP), pip]).toEqual([[UUID, UNKNOWN], burdock]);
});

it('a locked place names its level, and then the talent that opens it', async () => {
  const bot = await startWithFive();
  GRecord.setUserLv(10, false);
  await openTeam(bot);
  expect([4, 5, 6].map((place) => bot.read(`spot${place}/label`))).toEqual([['Talent'], ['Talent'], ['Lv.20']]);
});

it('rebuilds the team only if its members or the preset changed', async () => {
  const bot = await startWithFive();
  let rebuilds = 0;
  GConfig.onEvent(GD.OnMessage.ChangeHero, () => rebuilds++, bot);
  await openTeam(bot);
  for (const control of ['place0', `hero${PIP}`, 'preset3']) await bot.tap(`ViewSelectHero/${control}`);
  expect([bot.sees('place0/leader'), bot.sees('place1/leader')]).toEqual([false, true]);
  await bot.closeAll();
  expect([rebuilds, MainHeroManager.curPresetIndex]).toEqual([0, 0]);

  await openTeam(bot);
  for (const control of ['preset2', 'place0']) await bot.tap(`ViewSelectHero/${control}`);
  await bot.closeAll();
  expect([rebuilds, onMap(), bot.read('BtnSelectHero/lb_count')]).toEqual([1, [PIP], ['1/4']]);
});

it('saves an edited preset also if another one is shown at the end', async () => {
  const bot = await startWithFive();
  await openTeam(bot);
  for (const control of ['preset2', `hero${FEN}`, 'preset0']) await bot.tap(`ViewSelectHero/${control}`);
  await bot.closeAll();
  expect(readRecord(GAME_KEY)?.heroActEx).toMatchObject([{}, {}, [[PIP, FEN], [], [], []]]);
});

it('a camp team leaves the player his own team, unless he has picked another one for that preset', async () => {
  const bot = await startWithFive();
  GRecord.selectHero(GD.TeamId.Two, MOSSY, 1);
  GRecord.selectHero(GD.TeamId.All, FEN, 2);
  for (const [preset, campTeam, team] of [
    [1, [MOSSY, FEN], [PIP, BURDOCK, MOSSY, WICK]],
    [2, [FEN], [PIP, FEN]],
  ] as const) {
    GViewTop.loadView('ViewSelectHero', null, (view) => view.initViewSelectHero(GD.TeamId.Two));
    for (const control of [`preset${preset}`, `hero${FEN}`]) await bot.tap(`ViewSelectHero/${control}`);
    await bot.closeAll();
    expect([GRecord.getSelectedHero(GD.TeamId.Two, preset), onMap()]).toEqual([campTeam, team]);
  }
});

it('a camp team starts its run only with a hero, and closing during the change of map is harmless', async () => {
  const bot = await startWithFive();
  const enter = () => {
    MainHeroManager.curTeam = GD.TeamId.Two;
    game.changeHero();
    game.changeMap(0);
  };
  GViewTop.loadView('ViewSelectHero', null, (view) => view.initViewSelectHero(GD.TeamId.Two, enter));
  await bot.tap('ViewSelectHero/btn_enter');
  expect([bot.screens, bot.sees(`ViewSelectHero/hero${PIP}`)]).toEqual([['ViewSelectHero'], false]);
  for (const control of [`hero${FEN}`, 'btn_enter']) await bot.tap(`ViewSelectHero/${control}`);
  await bot.until(() => game.curMap.id === 0 && !game.isPause);
  expect(onMap()).toEqual([FEN]);
});
