import { describe, expect, it } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { AD } from '../../../src/base/define/AD.ts';
import { CCD } from '../../../src/base/define/CCD.ts';
import { CD } from '../../../src/base/define/CD.ts';
import { pauseWorld } from '../../../src/base/events/worldPause.ts';
import { findOpenLayoutFaults } from '../../../src/dev/layoutFaults.ts';
import { EngineEvent, engine } from '../../../src/engine/index.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { daysLeft, mailTexts } from '../../../src/player/mail/mailTexts.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';
import { claimMails, closeMore, openMail } from '../bot/social.ts';
import { diamonds, restart, sent, startOnline } from './testKit.ts';

const { UNREAD, READ, RECIVED } = CCD.MailStatus;
const { ZhCn, ZhHk, EnUs, Ko } = CD.Language;

/** Leaves no new mail, and the row of "More" folded. */
async function readAll(bot: Bot): Promise<void> {
  await openMail(bot);
  await claimMails(bot);
  await bot.closeAll();
  await closeMore(bot);
}

describe('mail', () => {
  it('pays the welcome mail once, even if the server never hears of the claim', async () => {
    const server = await startTestServer();
    let bot = await startOnline(server, 1);
    const before = diamonds();
    await openMail(bot);
    expect([bot.read('ViewMail/lb_subject'), bot.sees('BtnMail/red')]).toEqual([['Welcome to Wickhaven'], true]);

    server.fail('savedata/check_cheat', 'down');
    server.fail('mail/update', 'down');
    await bot.tap('ViewMail/sealed');
    await bot.tap('ViewMailDetail/btn_confirm');
    await bot.waitFor('ViewConfirm');
    expect(sent(server, 'mail/update'), 'waits for the upload').toEqual([]);
    server.recover();
    server.fail('mail/update', 'down');
    await bot.tap('ViewConfirm/btn_confirm');
    await bot.waitFor('ViewGetRes');
    await bot.closeAll();
    expect([diamonds() - before, bot.sees('BtnMail/red')]).toEqual([100, false]);

    server.requests.length = 0;
    bot = await restart(server, bot);
    expect(sent(server, 'mail'), 'polls while its button is folded away').toHaveLength(1);
    await openMail(bot);
    await bot.tap('ViewMail/opened');
    await bot.tap('ViewMailDetail/btn_confirm');
    await bot.closeAll();
    expect(diamonds() - before).toBe(100);

    server.recover();
    await openMail(bot);
    expect(await server.db.all('SELECT status FROM mails', {})).toEqual([{ status: RECIVED }]);
    await bot.close();
    server.fail('mail', 'down');
    await openMail(bot);
    expect(bot.sees('ViewMail/opened'), 'a failed poll keeps the list').toBe(true);
  });

  it('does not call the box empty when the mails did not arrive', async () => {
    const server = await startTestServer();
    server.fail('mail', 'down');
    const bot = await startOnline(server, 1);
    await openMail(bot);
    expect(bot.read('ViewMail/no_mail')).toEqual(['No connection. Try again']);
    await bot.close();
    server.recover();
    await openMail(bot);
    expect(bot.sees('ViewMail/sealed')).toBe(true);
  });

  it('marks "More" for a mail that comes while the row is folded and the world stands still', async () => {
    const server = await startTestServer();
    const bot = await startOnline(server, 1);
    await readAll(bot);
    const pass = async (minutes: number) => {
      bot.run.platform.advance(minutes * 60_000);
      await bot.wait(0.1);
      return [sent(server, 'mail').length, bot.sees('more_red')];
    };
    server.requests.length = 0;
    server.fail('mail', { code: 200, data: [{ id: 1, title: 'Hi', txt: '', res: '', status: UNREAD, time: 0 }] });
    pauseWorld();
    expect([await pass(29), await pass(1), await pass(30)]).toEqual([
      [0, false],
      [1, true],
      [2, true],
    ]);

    GViewTop.changeScene(AD.SceneName.Workshop);
    await bot.wait(1);
    expect(await pass(60), 'after the fight').toEqual([2, false]);
  });

  it('marks the reward of a ranking when a phone wakes up on the next day', async () => {
    const server = await startTestServer();
    const bot = await startOnline(server, 1);
    await readAll(bot);
    ServerTool.submitChallengeScore2(5000, 1, 1, '');
    await server.idle();
    // Timers may stand still in the meantime, and the connection comes a moment later.
    server.time += 86_400_000;
    server.fail('*', 'down');
    engine.events.emit(EngineEvent.Shown);
    await bot.wait(2);
    server.recover();
    await bot.wait(6);
    expect(bot.sees('more_red')).toBe(true);
  });

  it.each([
    ['pays its mails', 'has lost all data', 100, () => startTestServer()],
    [
      'does not pay again',
      'sends mails again that its backup lacked',
      0,
      async (server: TestServer) => {
        await server.db.change('DELETE FROM mails', {});
        return server;
      },
    ],
  ])('%s when the server %s', async (_does, _when, paid, replace) => {
    const server = await startTestServer();
    let bot = await startOnline(server, 1);
    await openMail(bot);
    await claimMails(bot);
    const before = diamonds();
    bot = await restart(await replace(server), bot);
    expect(diamonds()).toBe(before);
    await openMail(bot);
    await claimMails(bot);
    expect(diamonds() - before).toBe(paid);
  });

  it('shows hostile mails, and leaves one with unreadable attachments unread', async () => {
    const server = await startTestServer();
    const bot = await startOnline(server, 1);
    const mail = { title: 'Hi', txt: '', res: '', status: UNREAD, del: false, time: server.time };
    const flood = '<link=setFont:9>🎁 שלום\u202e\n</c>'.repeat(400);
    const data = [
      { ...mail, id: 1, title: flood, txt: flood },
      { ...mail, id: 2, title: '["a', txt: 'W'.repeat(10_000), res: '[[0,1,' },
      { ...mail, id: 3, title: null, txt: { a: 1 }, time: 'soon', res: '[[0,1,7]]', del: true },
      { ...mail, id: 4, res: '[[0,1,20]]', status: READ },
      // From a newer game.
      { ...mail, id: 5, res: '[[0,1,20],[0,987654,1]]' },
    ];
    server.fail('mail', { code: 200, data });
    const before = diamonds();
    await openMail(bot);
    expect(findOpenLayoutFaults()).toEqual([]);
    await bot.tap('ViewMail/mail1');
    await bot.tap('ViewMailDetail/sv');
    await bot.close();
    await bot.tap('ViewMail/mail2');
    await bot.waitFor('ViewMailDetail/lb_unreadable');
    await bot.close();
    await bot.tap('ViewMail/mail3');
    await bot.tap('ViewMailDetail/btn_confirm');
    await bot.waitFor('ViewGetRes');
    await bot.close();
    await claimMails(bot);

    expect(diamonds() - before).toBe(27);
    expect([2, 3, 5].map((id) => bot.sees(`mail${id}/sealed`))).toEqual([true, false, true]);
    expect(sent(server, 'mail/del')).toEqual([{ id: 3 }]);
    expect(sent(server, 'mail/update')).toEqual([
      { id: 1, status: READ },
      { id: 4, status: RECIVED },
    ]);
  });

  it.each([
    [ZhCn, '["甲","","C"]', '["一","二","3"]', ['甲', '一']],
    [ZhHk, '["甲","","C"]', '["一","二","3"]', ['甲', '二']],
    [EnUs, '["甲","","C"]', '["一"]', ['C', '一']],
    [Ko, '["甲","","C"]', '[]', ['甲', '']],
    [EnUs, 'Plain', '["一","二","3"]', ['Plain', '["一","二","3"]']],
    [EnUs, '["甲","","C"]', '[broken', ['["甲","","C"]', '[broken']],
  ])('in %s, shows %s and %s', (language, title, txt, shown) => {
    expect(mailTexts({ title, txt }, language)).toEqual(shown);
  });

  it('rounds the days left up, and never shows fewer than none', () => {
    expect([36, 24, -30].map((hours) => daysLeft(hours * 3_600_000, 0))).toEqual([2, 1, 0]);
  });
});
