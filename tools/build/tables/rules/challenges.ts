import { range } from '../../../../content/tables/kit/range.ts';
import { GD } from '../../../../src/base/define/GD.ts';
import type { Checker } from '../Checker.ts';
import { rises } from './kit.ts';

const { ChallengeType, ItemId, Prop } = GD;
const WITH_TICKET: readonly number[] = [ChallengeType.Coin, ChallengeType.Guard];
/** Places in the list of foes that an abyss run fills with its own bosses. */
const [FIRST_BOSS, SECOND_BOSS] = [-1, -2];
const GUARD = 1;
/** A tower with fewer or more floors would show those of its neighbour. */
const [FEWEST_FLOORS, MOST_FLOORS] = [4, 98];
/** Attack and hp of all. The screens of the Deep add up no others. */
const ABILITIES: readonly number[] = [Prop.AllAtk, Prop.AllAtkRate, Prop.AllHp, Prop.AllHpRate];
const TICKETS = [ItemId.AbExTicket, ItemId.ChBossTicket];
const MOST_TICKETS = 2;

export function checkChallenges(check: Checker): void {
  check.each(
    'ChallengeData',
    'only the vault and the night watch ask for a ticket, so only they have a count above 0',
    ({ id, count }) => WITH_TICKET.includes(id) === count > 0,
  );
  for (const ticket of TICKETS) {
    check.whole(
      'DailyCurrencyData',
      `the card shows item ${ticket} out of ${MOST_TICKETS}`,
      check.row('DailyCurrencyData', ticket)?.limit === MOST_TICKETS,
    );
  }

  for (const { id: tower } of check.rows('ChTowerTypeData')) {
    const floors = check.rows('ChTowerData').filter(({ type }) => type === tower);
    check.whole(
      'ChTowerData',
      `tower ${tower} needs ${FEWEST_FLOORS} to ${MOST_FLOORS} floors`,
      floors.length >= FEWEST_FLOORS && floors.length <= MOST_FLOORS,
    );
    const isInOrder = floors.every(({ id, floor }, index) => floor === index + 1 && id === 100 * tower + index);
    check.whole('ChTowerData', `the floors of tower ${tower} count from 1, their ids from ${100 * tower}`, isInOrder);
  }
  check.each(
    'ChTowerData',
    'a floor shows all its foes, so its maze has no free places',
    ({ mazeId }) => check.row('MazeData', mazeId)?.enemies.every((enemy) => enemy >= 0) === true,
  );
  check.each(
    'ChGuardData',
    'a night watch needs a maze of type 1',
    ({ mazeId }) => check.row('MazeData', mazeId)?.type === GUARD,
  );

  check.each(
    'ChAbyssData',
    'one boss is in both lists, and would pay nothing',
    ({ boss1, boss2 }) => !boss1.some((boss) => boss2.includes(boss)),
  );
  check.each('ChAbyssData', 'its mazes need places -1 and -2 for the bosses', ({ mazeId, boss2 }) =>
    mazeId.every((id) => {
      const enemies = check.row('MazeData', id)?.enemies ?? [];
      return enemies.includes(FIRST_BOSS) && (boss2.length === 0 || enemies.includes(SECOND_BOSS));
    }),
  );
  check.each('ChAbyssAbility', 'it raises attack or hp of all: 100 to 103', ({ prop }) => ABILITIES.includes(prop));

  check.each(
    'BossChData',
    'a boss of the day is fought against the clock',
    ({ mazeId }) => (check.row('MazeData', mazeId)?.time ?? 0) > 0,
  );
  check.each(
    'BossChData',
    'one to three bosses, and marks that rise',
    ({ bossIdArray, chestDmgs }) => bossIdArray.length >= 1 && bossIdArray.length <= 3 && rises(chestDmgs),
  );
  check.each(
    'AbyssRankReward',
    'the places go on where the row above ends',
    ({ min, max }, index, rows) => max >= min && min === (rows[index - 1]?.max ?? 0) + 1,
  );
  check.whole(
    'ChAbyssAbility',
    'some ability of each rarity can be drawn',
    range(0, 3).every((rare) =>
      check.rows('ChAbyssAbility').some((ability) => ability.rare === rare && ability.weight > 0),
    ),
  );
}
