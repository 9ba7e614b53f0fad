/*
 * Guards the constant tables of GD, AD, CD and CCD against lost names, accidental duplicates and
 * values that drift from what other code relies on. Each test only reads the tables, so their
 * order does not matter. A deliberate change to a table may need the matching count or list of
 * exceptions here to change with it.
 */
import { describe, expect, it } from 'vitest';
import { DESIGN_SIZE } from '../../engine/index.ts';
import { AD } from './AD.ts';
import { CCD } from './CCD.ts';
import { CD } from './CD.ts';
import { GD } from './GD.ts';

/** The names of a table that share their value with another one, in the order of the table. */
function shared(table: Readonly<Record<string, unknown>>): string[] {
  // Every name of a group is returned, the first one included: { a: 1, b: 2, c: 1 } gives a and c.
  // An empty list therefore means that all values differ.
  const values = Object.values(table);
  return Object.keys(table).filter((name) => values.filter((value) => value === table[name]).length > 1);
}

describe('vocabulary', () => {
  it.each([
    ['OnMessage', GD.OnMessage, 109],
    ['View', GD.View, 104],
    ['FuncId', GD.FuncId, 33],
    ['TaskId', GD.TaskId, 26],
    ['ResPath', GD.ResPath, 22],
    ['ItemId', GD.ItemId, 89],
    ['EaseingName', GD.EaseingName, 32],
    ['CptName', AD.CptName, 200],
    ['MessageKey', CD.MessageKey, 18],
    ['ChannelId', CCD.ChannelId, 17],
  ])('%s has lost no name and gives no value twice', (_, table, size) => {
    // The sizes are lower bounds, so new names pass while a table that shrinks below its size
    // fails.
    expect(Object.keys(table).length).toBeGreaterThanOrEqual(size);
    expect(shared(table)).toEqual([]);
  });

  it('shares a value only where two names mean one thing', () => {
    // Unlike the bounds above, this count is exact and changes with each name added.
    expect(Object.keys(GD.Prop)).toHaveLength(54);
    expect(shared(GD.Prop)).toEqual(['AllRecover', 'AllMoveRate']);
    expect(shared(GD.EqpIdx)).toEqual(['Prop', 'RemainsSkiKey']);
    expect(shared(GD.MainPage)).toEqual(['Equip', 'Skill', 'Talent', 'ActStage']);
    expect(Object.keys(GD.Color)).toHaveLength(19);
    expect(Object.keys(AD.Path)).toHaveLength(52);
    expect(shared(AD.Path)).toEqual([
      'ImgInteract',
      'UIChallenge',
      'Challenge',
      'Interact',
      'PrefabGameEft',
      'PrefabBullet',
    ]);
  });

  it('ends a message in the name of its member, but for the old spellings that scripts and subscribers use', () => {
    const messages = [...Object.entries(GD.OnMessage), ...Object.entries(CD.MessageKey)];
    // A message may carry one of three prefixes or none, so OnShow fits as "chMsgOnShow".
    const regular = (name: string) => ['onMsg', 'on', 'chMsg', ''].map((start) => start + name);
    // The list is exact both ways: a new irregular message fails, and so does an old one that
    // becomes regular.
    expect(Object.fromEntries(messages.filter(([name, text]) => !regular(name).includes(text)))).toEqual({
      AddLeftItemAnim: 'onMsgRefreshLeftItemAnim',
      GMOpactiy: 'onGMOpacity',
      UserRun: 'user_run',
      UserAngle: 'user_angle',
      HitNum: 'hit_num',
      GamePause: 'game_pause',
      GameResume: 'game_resume',
      AddGameEffect: 'add_effect',
      OnSocketMessage: 'chOnSocketMessage',
    });
  });

  it('counts on from the first item of a family', () => {
    // The wider type allows names put together at run time; a missing one reads as undefined and
    // fails the comparison.
    const id: Readonly<Record<string, number>> = GD.ItemId;
    // The first world has no number in its name, so RelicRes2 must be RelicRes + 1 and RelicRes10
    // must be RelicRes + 9.
    for (let world = 2; world <= 10; world++) {
      expect(id[`RelicRes${world}`]).toBe(GD.ItemId.RelicRes + world - 1);
      expect(id[`RelicUpRes${world}`]).toBe(GD.ItemId.RelicUpRes + world - 1);
    }
    // These families start at 0 instead, so member 2 lies two above it.
    for (const family of ['ExWeaponStone', 'ForgeRes', 'MagicRes', 'Magic', 'RandomMaze', 'RandomRankMaze']) {
      expect(id[`${family}2`]).toBe((id[`${family}0`] ?? 0) + 2);
    }
  });

  it('gives every prefab the name it is asked for by', () => {
    for (const [key, name] of Object.entries(AD.CptName)) expect(name).toBe(key);
    expect(Object.keys(AD.CptName).filter((name) => name.startsWith('View')).length).toBeGreaterThanOrEqual(127);
  });

  it('colours names in rich text like labels, but for orange and red', () => {
    // Padding keeps leading zeros, without which 0x00ff00 would become "#ff00".
    const asText = GD.RARE_COLORS.map((colour) => `#${colour.toString(16).padStart(6, '0')}`);
    // Collects the rarities, which are the indexes, whose two colours differ.
    const different = asText.flatMap((text, rare) => (text === GD.RARE_COLORS_STR[rare] ? [] : [rare]));
    expect(GD.RARE_COLORS_STR).toHaveLength(GD.Rare.Rainbow + 1);
    expect(different).toEqual([GD.Rare.Orange, GD.Rare.Red]);
  });

  it('gives each workshop the same 12 places, each with a way down to the box', () => {
    expect(GD.WorkPlacePos).toHaveLength(36);
    // Three workshops of 12 places make 36, so the last place of the third must equal the last of
    // the first.
    expect(GD.WorkPlacePos[35]).toEqual(GD.WorkPlacePos[11]);
    expect(GD.postPath).toHaveLength(12);
    // An empty way gives undefined here and fails too.
    for (const way of GD.postPath) expect(way.at(-1)?.y).toBe(200);
  });

  it('fits what others fix', () => {
    // The size is defined both here and in the engine, and the two must agree.
    expect(GD.DesignSize).toEqual(DESIGN_SIZE);
    for (const template of Object.values(GD.SubscribeId)) expect(template).toMatch(/^[\w-]{43}$/);
  });
});
