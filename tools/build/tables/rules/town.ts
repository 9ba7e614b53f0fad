import { expeditionPlaces, expeditionYield, glowLimit } from '../../../../content/tables/kit/dreamTree.ts';
import { range } from '../../../../content/tables/kit/range.ts';
import { GD } from '../../../../src/base/define/GD.ts';
import type { Checker } from '../Checker.ts';
import { isDistinct, isEverywhere, rises, sum } from './kit.ts';

const { ItemId, View } = GD;
const EXPEDITION = 1002;
/** An expedition has three places, and one of them is free. */
const MORE_PLACES = 2;
/** The way to a world is row 15 + world of the shortcuts. */
const WORLD_WAYS = range(15, 25);
const GRADES = 4;

export function checkTown(check: Checker): void {
  const levels = check.rows('LevelData');
  check.each(
    'LevelData',
    'only the top level asks for no experience',
    ({ exp }, index) => (exp === 0) === (index === levels.length - 1),
  );

  const base = check.row('CurrencyData', ItemId.Meat)?.max ?? 0;
  check.each(
    'WarehouseData',
    'its price does not fit into the pantry before it',
    ({ res10, res11, res12 }, index, rows) => {
      const room = base + (rows[index - 1]?.limit ?? 0);
      return [res10, res11, res12].every((price) => price <= room);
    },
  );
  check.whole('WarehouseData', 'each level adds room', rises(check.rows('WarehouseData').map(({ limit }) => limit)));
  check.each('BuildingForgeData', 'its price names each item once', ({ res }) => isDistinct(res.map(({ id }) => id)));
  check.each(
    'BuildingMagicData',
    'the magic of slot 0, 1 and 2 spends item 40, 41 and 42',
    ({ ids }) => ids.length === 3 && ids.every((id, slot) => check.row('TeamMagic', id)?.cId === ItemId.Magic0 + slot),
  );
  check.whole('OfflineAfkData', 'the first place is free', check.row('OfflineAfkData', 1)?.newCost === 0);
  check.each(
    'QuickAccessData',
    'rows 15 to 25 are the ways to the worlds, and no others',
    ({ id, viewId }) => WORLD_WAYS.includes(id) === (viewId === View.ViewWorldLevel),
  );
  check.each('ForgeRelicData', 'a build that has it has its relic, too', ({ id, channel }) => {
    const relic = check.row('RemainsData', id);
    return !!relic && (isEverywhere(relic) || channel.every((build) => relic.channel.includes(build)));
  });

  check.each(
    'TalentTopData',
    'three talents for each level from 1 on',
    ({ level }, index) => level === 1 + Math.floor(index / 3),
  );
  check.whole(
    'TalentTopData',
    'the last row of the track has none, one, two or three of its six places filled',
    check.rows('TalentTopData').length % 6 <= 3,
  );
  check.whole(
    'TalentBottomData',
    'at most one talent for each level, and three or more in all',
    rises([0, ...check.rows('TalentBottomData').map(({ level }) => level)]) &&
      check.rows('TalentBottomData').length >= 3,
  );
  const dreams = check.rows('TalentAdvData');
  const dreamt = (effect: number) => sum(dreams.flatMap(({ proId, proValue }) => (proId === effect ? [proValue] : [])));
  check.whole(
    'TalentAdvData',
    `one talent opens the expeditions with the effect ${EXPEDITION}`,
    dreams.some(({ proId }) => proId === EXPEDITION),
  );
  for (const world of range(1, 10)) {
    check.whole(
      'TalentAdvData',
      `world ${world} gets at most ${MORE_PLACES} more places on expeditions`,
      dreamt(expeditionPlaces(world)) <= MORE_PLACES,
    );
    for (const effect of [expeditionYield(world), glowLimit(world)]) {
      check.whole(
        'TalentAdvData',
        `all talents with the effect ${effect} stay below 100 percent`,
        dreamt(effect) < 100,
      );
    }
  }

  check.each(
    'WorkPlaceData',
    'a time above 0 for each ten levels',
    ({ PdTime, lvLimit }) => PdTime.length > Math.floor(lvLimit / 10) && PdTime.every((time) => time > 0),
  );
  check.each('WorkPlaceData', `there are pictures for ${GRADES} higher grades`, ({ grLimit }) => grLimit <= GRADES);
  check.each(
    'WorklineData',
    'the highest place comes last',
    ({ workPlace }) => workPlace.length > 0 && rises(workPlace),
  );
  const first = check.row('WorkPlaceData', 0);
  check.whole(
    'WorkPlaceData',
    'the very first place is free and stands on line 0',
    !!first && first.resStart[0] === 0 && first.line === 0,
  );
}
