// What holds for every run, whatever its mode and wherever it is started.
import { describe, expect, it } from 'vitest';
import { towerMaze } from '../../../content/tables/kit/mazes.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { game } from '../../../src/battle/running.ts';
import { engine } from '../../../src/engine/index.ts';
import { ViewChCoin } from '../../../src/modes/ladders/ViewChCoin.ts';
import { ViewChGuard } from '../../../src/modes/ladders/ViewChGuard.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { startFight } from '../../../tools/fight.ts';
import { arrive, closeReveals, leaveResult } from '../bot/travel.ts';
import { killTeam } from '../director/testKit.ts';
import { startPlayer } from './testKit.ts';

const { ChallengeType, ItemId, ResType } = GD;
const [MEADOW, TOWN, BURROW] = [0, 1000, 10];

describe('a run', () => {
  it('closes all screens, admits no other run or journey, and leaves nothing to the next one', async () => {
    const { bot } = await startPlayer(undefined, MEADOW);
    const field = game.map;
    await bot.tap('BtnMiniMap');
    await bot.waitFor('ViewMiniMap');
    GViewTop.loadView('ViewBag', null, (view) => view.initViewBag(ResType.Item));
    await bot.waitFor('ViewBag');
    const { id, mazeId } = DBManager.getChTowerData(0)!;
    game.enterMazeMap(mazeId, { curChallenge: ChallengeType.Tower, curChId: id });
    game.enterMazeMap(BURROW);
    await arrive(bot, () => game.isMaze);
    game.enterMazeMap(BURROW);
    game.changeMap(1);
    await bot.wait(3);
    expect([bot.screens, game.curMap.mazeId, game.map]).toEqual([[], mazeId, field]);
    game.curMap.win();
    await leaveResult(bot, 'ViewMazeWin');

    game.enterMazeMap(BURROW);
    await bot.tap('ViewSupportHero/btn_close');
    game.curMap.win();
    await leaveResult(bot, 'ViewMazeWin');
    expect([GRecord.getChTowerLv(0), game.run]).toEqual([1, null]);
  });

  it('pauses the field while it waits for the server, and is given back if the team has fallen by then', async () => {
    const { bot } = await startPlayer(() => GRecord.addResMap(BURROW, 1, { save: false, toast: false }), MEADOW);
    const answers: (() => void)[] = [];
    stub(GViewTop, { forceCheckCheat: (goOn) => void answers.push(goOn) });
    game.enterMazeMap(BURROW, { ticket: { type: ResType.Map, id: BURROW }, waitsForServer: true });
    await bot.until(() => answers.length > 0);
    expect([GRecord.getResMapCount(BURROW), game.isPause]).toEqual([0, true]);
    killTeam();
    answers[0]();
    await bot.waitFor('ViewRevive');
    expect([GRecord.getResMapCount(BURROW), game.run]).toEqual([1, null]);
  });

  it('in an arena needs no search for the last foe', async () => {
    const fight = await startFight({ map: TOWN, heroes: [60, 90, 130, 230], level: 60 });
    game.enterMazeMap(towerMaze(0, 1));
    await fight.transition();
    await fight.until(() => game.curMap.isWin, 60);
  });
});

describe.each([
  { name: 'the vault', screen: ViewChCoin, ticket: ItemId.ChCoinTicket, levels: GRecord.getChCoinLv },
  { name: 'the watch', screen: ViewChGuard, ticket: ItemId.ChGuardTicket, levels: GRecord.getChGuardLv },
])('$name', ({ screen, ticket, levels }) => {
  /** The screen on the last of three cleared levels. */
  async function open(tickets: number) {
    const { bot } = await startPlayer(() => {
      for (let level = 0; level < 3; level++) [GRecord.addChCoinLv, GRecord.addChGuardLv].map((add) => add());
      GRecord.setResItem(ticket, tickets, false);
    });
    GViewTop.loadView(screen === ViewChCoin ? 'ViewChCoin' : 'ViewChGuard');
    await bot.waitFor('btn_left');
    const ladder = engine.scene.getComponentInChildren<ViewChCoin | ViewChGuard>(screen)!;
    ladder.onClickLeft();
    return { bot, ladder };
  }

  it('sweeps the level that was shown when the button was pressed, and only a cleared one', async () => {
    const { bot, ladder } = await open(1);
    ladder.onClickRight();
    ladder.onClickSweep();
    ladder.onClickLeft();
    ladder.onClickSweep();
    ladder.onClickRight();
    await bot.waitFor('ViewMazeWin/btn_back');
    expect([levels(), GRecord.getResItemCount(ticket)]).toEqual([3, 0]);
  });

  it('starts no run for a ticket that a sweep has taken', async () => {
    const { bot, ladder } = await open(1);
    ladder.onClickSweep();
    ladder.onClickStart();
    await bot.waitFor('ViewMazeWin/btn_back');
    await bot.followLesson();
    await closeReveals(bot);
    if (bot.screens.at(-1) === 'ViewMazeWin') await bot.tap('ViewMazeWin/btn_back');
    await bot.tap('ViewSelectHero/btn_enter');
    await bot.wait(3);
    expect([game.run, GRecord.getResItemCount(ticket)]).toEqual([null, 0]);
  });
});
