import { describe, expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { engine } from '../../../src/engine/index.ts';
import { blessedCandidates, refine } from '../../../src/heroes/enhance/refining.ts';
import { attributeText } from '../../../src/heroes/entries/details.ts';
import { countSS, subPropertiesOf } from '../../../src/heroes/gear/pieces.ts';
import { giveRefinable } from '../../../src/heroes/gear/sampleGear.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import type { EquipEntry } from '../../../src/record/shapes.ts';
import { startFight } from '../../../tools/fight.ts';
import { openGearList, selectPiece, wearSelected } from '../bot/gear.ts';
import { findShown } from '../bot/sight.ts';
import { signIn, TASK_IN_TOWN } from '../modes/testKit.ts';
import { own, PIP, startTown } from '../roster/town.ts';

const { Equip } = GD.ResType;
const { Blue, Purple, Orange } = GD.Rare;
const { RefineStone, RefineStoneEx, BlessStone } = GD.ItemId;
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

/** Leaves the design of a piece only so many groups to draw new sub-properties from. */
function limitGroups(piece: EquipEntry, count: number): void {
  const design = DBManager.getEquipData(piece[1])!;
  const [fixed] = subPropertiesOf(Equip, piece);
  const prop = design.prop.filter((group) => group !== fixed.group).slice(-count);
  stub(design, { prop });
}

it('gives up on two SS candidates at once if the piece cannot have them', async () => {
  await startFight();
  const piece = giveRefinable();
  limitGroups(piece, 1);
  let draws = 0;
  stub(GRecord, { getPerByPCount: () => 100 });
  stub(engine.platform, { random: () => (draws++ % 10) / 10 });
  expect(blessedCandidates(Equip, piece, [0], Purple, Orange)).toHaveLength(1);
  expect(draws).toBeLessThan(10);
});

describe('on the workbench', () => {
  async function openRefining() {
    const bot = await startTown(() => own({ [PIP]: 30 }));
    const piece = giveRefinable();
    for (const stone of [RefineStone, RefineStoneEx, BlessStone]) GRecord.addResItem(stone, 10);
    await openGearList(bot, PIP, 0);
    await selectPiece(bot, piece[1]);
    await wearSelected(bot);
    for (const button of ['ViewHeroInfo/slot0', 'btn_enhance']) await bot.tap(button);
    return { bot, stored: () => [...(GRecord.findEquip(piece[0]) ?? [])] };
  }

  it('a refine reaches the gear list and the attributes at once', async () => {
    const { bot, stored } = await openRefining();
    const attributes = () => Object.values(GD.Prop).map((id) => MainHeroManager.getHeroPropById(PIP, id));
    const before = attributes();
    await bot.tap('btn_refine_ex');
    await bot.close();
    const refined = attributes();
    MainHeroManager.calcAllProp();
    expect(refined).not.toEqual(before);
    expect(refined).toEqual(attributes());
    const values = subPropertiesOf(Equip, stored()).map(({ propId, value }) => attributeText(propId, value));
    expect(bot.read('ViewEquipList').map((text) => text.replace('+', ''))).toEqual(expect.arrayContaining(values));
  });

  it('a blessing with fewer candidates than free rows asks for all of them, and keeps the other row', async () => {
    const { bot, stored } = await openRefining();
    const before = stored();
    limitGroups(before, 2);
    for (const button of ['bless', 'btn_refine_ex']) await bot.tap(button);
    await bot.waitFor('ViewRefine');
    const candidates = GRecord.getBlessing(before[0])?.candidates ?? [];
    expect(bot.read('lb_ticked')).toEqual(['0/2']);
    for (const tick of findShown('ViewRefine/tick')) await bot.tap(tick);
    for (const button of ['ViewRefine/btn_confirm', 'ViewRefineConfirm/btn_confirm']) await bot.tap(button);
    expect(stored()).toEqual([...before.slice(0, 3), ...candidates.toReversed(), before[5]]);
  });

  it.each(['btn_refine', 'btn_refine_ex'])(
    'a blessing whose choice did not open is offered again by %s, for nothing',
    async (button) => {
      const { bot, stored } = await openRefining();
      const before = stored();
      for (const name of ['bless', 'btn_refine_ex']) await bot.tap(name);
      const choice = await bot.waitFor('ViewRefine');
      const offered = bot.read('ViewRefine/rows');
      choice.destroy();
      await bot.tap('bless');
      await bot.tap(button);
      await bot.waitFor('ViewRefine');
      expect([bot.read('ViewRefine/rows'), stored()]).toEqual([offered, before]);
      expect([RefineStone, RefineStoneEx, BlessStone].map(GRecord.getResItemCount)).toEqual([10, 10, 7]);
    },
  );
});

it('neither loses nor rolls again a refine or a blessing whose upload fails, also over a reload', async () => {
  const server = await startTestServer();
  let bot = await signIn(server, 1);
  own({ [PIP]: 30 });
  // The hero list is in the town, where the next start begins.
  GRecord.setMainTask(TASK_IN_TOWN, 0);
  GRecord.saveGameRecord();
  bot = await signIn(server, bot.run.platform.stored);
  const [uuid, ...original] = giveRefinable();
  const stored = () => [...(GRecord.findEquip(uuid) ?? [])];
  const openPanel = async () => {
    await openGearList(bot, PIP, 0);
    await selectPiece(bot, original[0]);
    await bot.tap('btn_enhance');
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
  bot = await signIn(server, bot.run.platform.stored);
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
