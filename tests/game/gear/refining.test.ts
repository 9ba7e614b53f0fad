import { expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { AD } from '../../../src/base/define/AD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { blessedCandidates, refine } from '../../../src/heroes/enhance/refining.ts';
import { countSS, subPropertiesOf } from '../../../src/heroes/gear/pieces.ts';
import { giveRefinable } from '../../../src/heroes/gear/sampleGear.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { startFight } from '../../../tools/fight.ts';
import { bootGame } from '../../../tools/game.ts';
import { Bot } from '../bot/Bot.ts';
import { findShown } from '../bot/sight.ts';

const { Equip } = GD.ResType;
const { Blue, Purple, Orange } = GD.Rare;
const { RefineStoneEx, BlessStone } = GD.ItemId;
const UPLOAD = 'savedata/check_cheat';

it('keeps the first and the locked sub-property and never doubles an attribute', async () => {
  await startFight();
  const piece = giveRefinable();
  const kept = [piece[2], piece[4]];
  for (let round = 0; round < 50; round++) {
    refine(Equip, piece, [0, 2], Blue, Orange);
    const rows = subPropertiesOf(Equip, piece);
    expect([piece[2], piece[4]]).toEqual(kept);
    expect(Math.min(rows[1].rare, rows[3].rare)).toBeGreaterThanOrEqual(Blue);
    expect(new Set(rows.map(({ propId }) => propId)).size).toBe(4);
  }
  expect(GRecord.findEquip(piece[0])).toEqual(piece);
});

it('offers two SS candidates in every ten blessings', async () => {
  await startFight();
  const piece = giveRefinable();
  const luck = Array.from({ length: 100 }, () => {
    GRecord.clearBlessing(piece[0]);
    return countSS(blessedCandidates(Equip, piece, [0], Purple, Orange)) >= 2 ? 'S' : '-';
  }).join('');
  expect(luck).toContain('--');
  expect(luck).not.toContain('-'.repeat(10));
});

it('neither loses nor rolls again a refine or a blessing whose upload fails, also over a reload', async () => {
  const server = await startTestServer();
  let bot = new Bot(await bootGame({ server }));
  const [uuid, ...original] = giveRefinable();
  const stored = () => [...(GRecord.findEquip(uuid) ?? [])];
  const openPanel = async () => {
    // A new player is greeted first.
    await bot.wait(3);
    await bot.followLesson();
    GViewTop.loadView(AD.CptName.ViewEnhance, null, (view) => view.initView(Equip, stored(), false, true));
    await bot.waitFor('ViewEnhance');
  };
  GRecord.addResItem(RefineStoneEx, 5);
  GRecord.addResItem(BlessStone, 3);
  await openPanel();

  // The retry shows the result that was saved before the upload.
  const oldRows = bot.read('PanelRefine/rows');
  server.fail(UPLOAD, 'down');
  await bot.tap('btn_refine_ex');
  await bot.waitFor('ViewConfirm', 60);
  const refined = stored();
  expect(refined.slice(1)).not.toEqual(original);
  expect(bot.read('PanelRefine/rows')).toEqual(oldRows);
  server.recover();
  await bot.tap('ViewConfirm/btn_confirm');
  await bot.until(() => `${bot.read('PanelRefine/rows')}` !== `${oldRows}`);
  expect(stored()).toEqual(refined);

  // The player reloads while a blessing waits for the server.
  server.fail(UPLOAD, 'down');
  await bot.tap('bless');
  await bot.tap('btn_refine_ex');
  await bot.waitFor('ViewConfirm', 60);
  const candidates = GRecord.getBlessing(uuid)?.candidates ?? [];
  server.recover();
  bot = new Bot(await bootGame({ server, stored: bot.run.platform.stored }));
  expect(stored()).toEqual(refined);
  await openPanel();

  await bot.waitFor('ViewRefine');
  for (const tick of findShown('ViewRefine/tick').slice(0, 4)) await bot.tap(tick);
  await bot.tap('ViewRefine/btn_confirm');
  await bot.tap('ViewRefineConfirm/btn_confirm');
  expect(stored()).toEqual([...refined.slice(0, 3), ...candidates.slice(0, 3).reverse()]);
  expect([GRecord.getBlessing(uuid), ...[RefineStoneEx, BlessStone].map(GRecord.getResItemCount)]).toEqual([
    null,
    0,
    0,
  ]);
});
