import { beforeEach, describe, expect, it } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { EditBox } from '../../../src/engine/index.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { Invited } from '../../../src/record/progress/level.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { bootGame } from '../../../tools/game.ts';
import type { Bot } from '../bot/Bot.ts';
import { returnTo } from '../bot/passes.ts';
import { signIn } from '../modes/testKit.ts';
import { owned } from '../town/testKit.ts';

const { RefreshTicket, WhiteGold } = GD.ItemId;

async function open(bot: Bot): Promise<void> {
  await bot.closeAll();
  GViewTop.loadView('ViewInvite');
  await bot.wait(0.5);
}

function makeNew(): void {
  GRecord.setUserLv(9, false);
  GRecord.setInviteExtra(Invited.No);
}

/** Enters an inviter, and returns what the question said. */
async function enter(bot: Bot, text: string): Promise<string> {
  const box = (await bot.waitFor('ViewInvite/inviter')).getComponent(EditBox);
  if (box) box.text = text;
  await bot.tap('btn_bind');
  const question = bot.read('ViewConfirm').join();
  await bot.tap('ViewConfirm/btn_confirm');
  return question;
}

it('rewards both the invited player, at level 10, and the inviter', async () => {
  const server = await startTestServer();
  const inviterDevice = (await signIn(server, 1)).run.platform.stored;
  const inviter = ServerTool.uid;
  GRecord.saveGameRecord();

  const friend = await signIn(server, 2);
  makeNew();
  await open(friend);
  expect(await enter(friend, '<color=#f00>Pip')).toContain('Did Pip invite you?');
  await enter(friend, '-1');
  expect([server.requests.filter(({ path }) => path === 'invite/add'), friend.sees('ViewConfirm')]).toEqual([
    [],
    false,
  ]);
  await enter(friend, String(ServerTool.uid));
  expect(friend.read('ViewConfirm').join()).toContain('That did not work');
  await friend.tap('ViewConfirm/btn_confirm');
  await enter(friend, String(inviter));
  await friend.tap('ViewConfirm/btn_confirm');
  expect(friend.read('lb_hint')).toEqual([`Invited by ${inviter}`]);

  const [bells] = owned(WhiteGold);
  await friend.tap('btn_extra');
  expect(owned(WhiteGold), 'below level 10').toEqual([bells]);
  // The claim waits until the server counts the friend, or the inviter would get nothing.
  server.fail('invite/success', 'down', 2);
  GRecord.setUserLv(10, false);
  await friend.tap('btn_extra');
  await friend.wait(0.2);
  expect(owned(WhiteGold), 'unreported').toEqual([bells]);
  await friend.tap('btn_extra');
  await returnTo(friend, 'ViewInvite');
  expect([owned(WhiteGold), friend.sees('btn_extra'), friend.sees('extra_claimed')]).toEqual([
    [bells + 2],
    false,
    true,
  ]);

  const bot = await signIn(server, inviterDevice);
  const [before] = owned(WhiteGold);
  await open(bot);
  await bot.tap('milestone0/btn_claim');
  await open(bot);
  expect([owned(WhiteGold), bot.sees('btn_claim'), bot.sees('too_late')]).toEqual([[before + 1], false, true]);
});

it('offers a retry after a failed request, and claims all reached milestones at once', async () => {
  const server = await startTestServer();
  const bot = await signIn(server, 1);
  for (const path of ['invite/by', 'invite/data']) {
    server.fail(path, 'down');
    await open(bot);
    expect([bot.sees('btn_retry'), bot.sees('too_late')]).toEqual([true, false]);
    server.recover();
  }
  server.fail('invite/data', { code: 200, data: { uids: [1, 2, 3] } });
  await bot.tap('btn_retry');
  const [bells, tickets] = owned(WhiteGold, RefreshTicket);
  await bot.tap('milestone1/btn_claim');
  expect([owned(WhiteGold, RefreshTicket), GRecord.getInviteProgress()]).toEqual([[bells + 1, tickets + 5], 2]);
});

describe('a binding', () => {
  let server: TestServer;
  let bot: Bot;
  let inviter: number;

  beforeEach(async () => {
    server = await startTestServer();
    await signIn(server, 1);
    inviter = ServerTool.uid;
    bot = await signIn(server, 2);
    makeNew();
    await open(bot);
  });

  it('is kept when its reply comes after the screen was closed', async () => {
    const reply = server.hold('invite/add');
    await enter(bot, String(inviter));
    await bot.closeAll();
    reply();
    await bot.wait(0.3);
    GRecord.setUserLv(10, false);
    expect(GRecord.getInviteExtra()).toBe(Invited.Yes);
  });

  it('counts for the inviter from the next start on when the report of level 10 was lost', async () => {
    await enter(bot, String(inviter));
    server.fail('invite/success', 'down');
    GRecord.setUserLv(10);
    await bot.wait(0.5);
    server.recover();
    await bootGame({ server, stored: bot.run.platform.stored });
    await server.idle();
    expect(await server.db.all('SELECT inviter, counts FROM invitations', {})).toEqual([{ inviter, counts: 1 }]);
  });

  it.each([
    ['the reply is lost', 'lostReply', 0, 'btn_extra'],
    ['the next question fails too', 'lostReply', 1, 'btn_extra'],
    ['the server never got it', 'down', 0, 'too_late'],
  ] as const)('follows the server when %s, also at level 10', async (_, fault, failures, expected) => {
    server.fail('invite/add', fault, 1);
    if (failures > 0) server.fail('invite/by', 'down', failures);
    await enter(bot, String(inviter));
    await bot.tap('ViewConfirm/btn_confirm');
    GRecord.setUserLv(10, false);
    await open(bot);
    expect(['btn_extra', 'too_late'].filter((name) => bot.sees(name))).toEqual([expected]);
  });
});
