import { describe, expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { CD } from '../../../src/base/define/CD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { findOpenLayoutFaults } from '../../../src/dev/layoutFaults.ts';
import { engine } from '../../../src/engine/index.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';
import { findShown, textsIn } from '../bot/sight.ts';
import { openRankings, openSettings, redeemCode, rename } from '../bot/social.ts';
import { startPlayer } from '../modes/testKit.ts';
import { diamonds, sent, startOnline, watchToasts } from './testKit.ts';

const HOSTILE = `<color=red>🦊 שלום\u202e\n${'W'.repeat(150)}`;

const column = (label: string) => findShown(`ViewRank/list/${label}`).flatMap(textsIn);

async function openTab(bot: Bot, type: GD.RankType): Promise<void> {
  await bot.tap(`ViewRank/tab${type}`);
  await bot.wait(0.5);
}

describe('the rankings', () => {
  it('list three accounts under their new names, and the accounts like each other', async () => {
    const server = await startTestServer();
    const players: { uid: number; device: ReadonlyMap<string, string> }[] = [];
    for (const [index, name] of ['Ada', 'Bo', HOSTILE].entries()) {
      const bot = await startOnline(server, index + 1);
      const invites = engine.scene.find('btn_rank')?.find('red')?.active;
      expect(invites, 'the dot of the rankings, before anybody else is listed').toBe(index > 0);
      players.push({ uid: ServerTool.uid, device: bot.run.platform.stored });
      // Scores that the server has missed.
      Object.assign(gameRecord, { powerMax: 900_000 - index, diffMaxs: [index + 1] });
      const before = diamonds();
      await openSettings(bot);
      await redeemCode(bot, 'WICKHAVEN');
      expect(diamonds() - before, 'each account can use the code').toBe(50);
      await bot.close();
      await rename(bot, name);
      expect(diamonds()).toBe(before);
      await bot.closeAll();
      await openRankings(bot);
      await openTab(bot, GD.RankType.Level);
    }

    for (const [index, { uid, device }] of players.entries()) {
      const bot = await startOnline(server, device);
      const friend = players[(index + 1) % 3].uid;
      const before = diamonds();
      server.requests.length = 0;
      expect(bot.sees('more_red')).toBe(true);
      await openRankings(bot);
      expect(column('lb_player')).toEqual(['Ada', 'Bo', expect.stringMatching(/^🦊 שלום .*…$/)]);
      expect([bot.sees(`own_row/player${uid}`), findOpenLayoutFaults()]).toEqual([true, []]);
      for (const liked of [friend, friend, uid]) await bot.tap(`list/player${liked}/btn_like`);
      expect(diamonds() - before, 'only the first like counts').toBe(10);

      await openTab(bot, GD.RankType.Level);
      expect([column('lb_score'), column('lb_player').slice(1)]).toEqual([
        ['3', '2', '1'],
        ['ID Bo', 'ID Ada'],
      ]);
      await openTab(bot, GD.RankType.Power);
      expect(column('lb_likes').join()).toBe(['0,1,0', '0,1,1', '1,1,1'][index]);
      expect(sent(server, 'rank/rank_power'), 'fetched once for each opening').toHaveLength(1);
      expect(bot.sees('rank_dot/red')).toBe(true);
      await bot.close();
      expect(bot.sees('rank_dot/red')).toBe(false);
    }
  });

  it('survive endless names and broken entries on every tab', async () => {
    const server = await startTestServer();
    const bot = await startOnline(server, 1);
    gameRecord.iLv = 60;
    const entry = {
      uid: 7,
      rank: 1,
      rankScore: 1,
      power: 5,
      level: 5,
      score: 5,
      score2: -9,
      likes: 0,
      info: '{"heros":[1',
    };
    const entries = [
      { ...entry, nickname: HOSTILE.repeat(60), avatar: 'javascript:alert(1)' },
      null,
      { ...entry, uid: 8, rank: 2, rankScore: 2, nickname: 12_345, avatar: {}, info: null },
      { ...entry, uid: 777, rank: 3, rankScore: 3, nickname: '\u3164\u200b' },
    ];
    for (const path of ['rank/rank_power', 'rank/rank_level']) {
      server.fail(path, { code: 200, data: { ranks: entries, my: entries[0] } });
    }
    for (const path of ['rank/rank_score', 'challenge/rank']) server.fail(path, { code: 200, data: entries });
    await openRankings(bot);
    for (const type of [GD.RankType.Level, GD.RankType.Abyss, GD.RankType.Boss, GD.RankType.Power]) {
      await openTab(bot, type);
      const names = findShown('ViewRank/lb_player').flatMap(textsIn).join();
      expect([type, names, findOpenLayoutFaults()]).toEqual([type, expect.stringMatching(/….*12345.*777/), []]);
    }
  });

  it('say so when a list does not arrive, and ask for it again when its open tab is tapped', async () => {
    const server = await startTestServer();
    const bot = await startOnline(server, 1);
    gameRecord.iLv = 60;
    await openRankings(bot);
    for (const tab of ['ViewRank/tab1', 'ViewRank/tab2', 'ViewChAbyssRank/tab1', 'ViewRank/tab3']) {
      const look = async () => {
        await bot.tap(tab);
        await bot.wait(0.5);
        return bot.read('ViewRank/page').join();
      };
      server.fail('*', 'down');
      expect(await look()).toMatch(/No connection(?!.*Not ranked)/);
      server.recover();
      expect(await look()).not.toContain('No connection');
    }

    server.fail('*', 'down');
    const toasts = watchToasts();
    await bot.tap('ViewChBossRank/btn_rewards');
    expect(toasts).toEqual(['toast_request_fail']);
    await openTab(bot, GD.RankType.Abyss);
    server.recover();
    await bot.tap('ViewChAbyssRank/tab0');
    expect(bot.read('ViewChAbyssRank/own'), "the player's own place comes with the list").toContain('100+');
  });

  it('show a list that an earlier page has asked for if their own request gets no answer', async () => {
    const server = await startTestServer();
    const bot = await startOnline(server, 1);
    const answerFirst = server.hold('rank/rank_power');
    server.fail('rank/rank_power', 'silence', 1);
    await openRankings(bot);
    await openTab(bot, GD.RankType.Level);
    await openTab(bot, GD.RankType.Power);
    answerFirst();
    await bot.waitFor('ViewRankPower/own_row/lb_player', 30);
  });

  it('have prizes that are as large after a tap as before', async () => {
    const { bot } = await startPlayer();
    GViewTop.loadView('ViewRank', null, (view) => view.init(GD.RankType.Boss));
    await bot.tap('ViewChBossRank/btn_rewards');
    await bot.waitFor('ViewChBossRankTip');
    const [prize] = findShown('ViewChBossRankTip/CptResBox');
    const { scale } = prize;
    await bot.tap(prize);
    expect(prize.scale).toBe(scale);
  });

  it("open on Byte with the platform's name, or close and lead to its settings", async () => {
    const { bot } = await startPlayer(() => GRecord.unlockFunc(GD.FuncId.Ranking, false, false));
    const calls: string[] = [];
    stub(ChannelConfig, { platform: CD.PlatformType.Byte });
    stub(ServerTool, { updateUserInfo: (name) => void calls.push(name) });
    stub(Channel.instance, {
      getUserInfo: (_got, failed) => failed?.(),
      openSetting: () => void calls.push('settings'),
    });
    await bot.tap('btn_more');
    await bot.tap('btn_rank/rank');
    await bot.tap('ViewGetUserInfo/btn_ok');
    expect(bot.screens).toEqual([]);

    let agree = () => {};
    stub(Channel.instance, {
      getUserInfo(got) {
        agree = () => got?.({ nickName: 'Mei', avatarUrl: '' });
      },
    });
    await openRankings(bot);
    await openTab(bot, GD.RankType.Power);
    expect(bot.sees('ViewRankPower'), 'before the player has agreed').toBe(false);
    agree();
    await bot.waitFor('ViewRankPower');
    expect(calls).toEqual(['settings', 'Mei']);
  });

  it('ask a mini-game player nothing more once they are closed', async () => {
    const { bot } = await startPlayer(() => GRecord.unlockFunc(GD.FuncId.Ranking, false, false));
    let answer = () => {};
    stub(Channel.instance, {
      getUserInfo(_got, failed) {
        answer = () => failed?.();
      },
      requirePrivacyAuthorize(agreed) {
        answer = agreed;
      },
    });
    for (const platform of [CD.PlatformType.Byte, CD.PlatformType.WeChat]) {
      stub(ChannelConfig, { platform });
      await openRankings(bot);
      await bot.close();
      answer();
      await bot.wait(0.5);
      expect([platform, bot.screens]).toEqual([platform, []]);
    }
  });

  it('show the tabs of modes only from their levels on, and ask mini-game players for consent', async () => {
    const { bot } = await startPlayer(() => GRecord.unlockFunc(GD.FuncId.Ranking, false, false));
    for (const [level, tabs] of [
      [5, 2],
      [60, 4],
    ]) {
      gameRecord.iLv = level;
      await openRankings(bot);
      expect(findShown('ViewRank/tabs/lb_tab')).toHaveLength(tabs);
      if (tabs === 4) {
        await openTab(bot, GD.RankType.Abyss);
        await bot.waitFor('ViewChAbyssRank');
        await openTab(bot, GD.RankType.Boss);
        expect(findShown('ViewRank/page')[0].children.map(({ name }) => name)).toEqual(['ViewChBossRank']);
      }
      await bot.close();
    }

    let answer: Parameters<Channel['createUserInfoButton']>[1] = () => {};
    const names: string[] = [];
    stub(ChannelConfig, { platform: CD.PlatformType.WeChat });
    stub(ServerTool, { updateUserInfo: (name) => void names.push(name) });
    stub(Channel.instance, {
      requirePrivacyAuthorize: (agreed) => agreed(),
      createUserInfoButton(_area, onTap) {
        answer = onTap;
      },
    });
    await openRankings(bot);
    await bot.tap('ViewGetUserInfo/btn_cancel');
    expect(bot.screens).toEqual([]);

    // No button of the host lies over this one.
    await openRankings(bot);
    await bot.tap('ViewGetUserInfo/btn_ok');
    await bot.waitFor('ViewRankPower');
    await bot.close();

    await openRankings(bot);
    await bot.wait(0.5);
    answer({});
    expect([bot.screens, bot.sees('ViewRankPower')]).toEqual([['ViewRank', 'ViewGetUserInfo'], false]);
    answer({ userInfo: { nickName: 'Mei', avatarUrl: '' } });
    await bot.waitFor('ViewRankPower');
    expect([bot.screens, names]).toEqual([['ViewRank'], ['Mei']]);

    await bot.close();
    ServerTool.avatar = 'https://faces.test/1';
    await openRankings(bot);
    expect(bot.screens, 'somebody whose name is invisible has agreed before').toEqual(['ViewRank']);
  });
});
