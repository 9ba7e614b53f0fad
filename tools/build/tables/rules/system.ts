import { WITHOUT_STORE } from '../../../../content/tables/kit/builds.ts';
import { DD } from '../../../../src/base/data/DD.ts';
import { ReplyCode } from '../../../../src/online/server/protocol.ts';
import type { Checker } from '../Checker.ts';
import { isAligned, isDistinct, rises } from './kit.ts';

/** Saved games below it are taken for very old ones. */
const OLD_GAMES = 2105;
const isAddress = (address: string) => address === 'null' || address.endsWith('/');
/** Marks of gear have ten bits. */
const MOST_GEAR = 1023;
const CARDS = 25;

export function checkSystem(check: Checker): void {
  check.each('DbChannel', `gameVer is above ${OLD_GAMES}`, ({ gameVer }) => gameVer > OLD_GAMES);
  check.each('DbChannel', 'serverAddress ends in "/" or is "null"', ({ serverAddress }) => isAddress(serverAddress));
  check.each(
    'DbChannel',
    'this build plays without a server and sells nothing',
    (build) =>
      !WITHOUT_STORE.includes(build.id) ||
      ([build.serverAddress, build.serverArea, build.address ?? 'null'].every((address) => address === 'null') &&
        build.isIAPOn === 0),
  );
  check.each(
    'DbViewAdMode',
    'an ad that covers the game hides all others, so column 999 stays empty',
    (mode) => mode[999] === undefined,
  );

  for (const [name, key] of Object.entries(DD.Key)) {
    const isThere = key.endsWith('_')
      ? [...check.texts.keys()].some((text) => text.startsWith(key))
      : check.texts.has(key);
    if (!isThere) check.faults.push(`content/texts: "${key}" is missing, which the code shows as ${name}`);
  }
  for (const tip of Array.from({ length: check.number('TIPS_COUNT') + 1 }, (_, index) => `game_tips_${index}`)) {
    if (!check.texts.has(tip))
      check.faults.push(`content/texts: "${tip}" is missing; TIPS_COUNT in DbConstNumber is the last tip`);
  }

  for (const [name, code] of Object.entries(ReplyCode)) {
    const key = `toast_err_code_${code}`;
    if (code !== ReplyCode.Ok && !check.texts.has(key))
      check.faults.push(`content/texts: "${key}" is missing, which explains the server's reply ${name}`);
  }

  const number = (key: string, rule: string, holds: (value: number) => boolean) =>
    check.whole('DbConstNumber', `${key} ${rule}`, holds(check.number(key)));
  for (const kind of ['EQUIP', 'TREE_EQUIP', 'REMAINS_EQUIP']) {
    number(
      `${kind}_MAX`,
      `is at most ${MOST_GEAR}, and not below ${kind}_LIMIT`,
      (most) => most <= MOST_GEAR && most >= check.number(`${kind}_LIMIT`),
    );
  }
  const gear = [...check.rows('EquipData'), ...check.rows('TreeEquipData')];
  number(
    'EQUIP_DECOMOPSE_MAX',
    'is above the level of all gear, or the best is never taken apart automatically',
    (most) => gear.every(({ level }) => level < most),
  );
  number('BOSS_DROP_R', 'is 50 or more', (radius) => radius >= 50);
  number('EXPEDITE_TIME', 'is above 0', (time) => time > 0);
  number('ABYSS_AWARD_RATE', 'is above 1', (rate) => rate > 1);
  number('BATTLE_PASS_EXP', 'is above 0', (points) => points > 0);

  const list = (key: string, rule: string, holds: (values: readonly number[]) => boolean) =>
    check.whole('DbConstArray', `${key} ${rule}`, holds(check.list(key)));
  for (const [kind, length] of Object.entries({
    EQP: 5,
    TREE_EQP: 5,
    REMAINS_EQP: 4 * check.rows('RemainsData').length,
  })) {
    list(
      `${kind}_DEC_COUNT`,
      `has ${length} numbers of 1 or more beside those of ${kind}_DEC_ID`,
      (counts) =>
        counts.length === length &&
        isAligned(counts, check.list(`${kind}_DEC_ID`)) &&
        counts.every((count) => count >= 1),
    );
  }
  for (const [key, length] of Object.entries({
    ...{ ASHRAM_MAX: 4, ASHRAM_TIME: 4, ASHRAM_UNLOCK_COST: 4, ASHRAM_UNLOCK_LV: 4, BT_QUA_PROP: 4, REFINE_COST: 4 },
    ...{
      EXPEDITE_COST: 3,
      EXPEDITE_HERO: 5,
      PUB_DROP: 5,
      PUB_PROP: 5,
      PUB_PROP_W: 5,
      PUB_REF_PROP: 5,
      PUB_REF_PROP2: 5,
    },
    ...{ PUB_REF_PROP_W: 5, PUB_REF_PROP_W2: 3, PUB_SAME_PROP: 5, PUB_UP_SAME_PROP: 5, PUB_SCORE_N: 3 },
    ...{ RECRUIT_COST_UP: 4, RECRUIT_COST_W: 4, SS_EQUIP_ADDITION: 4 },
  })) {
    list(key, `needs ${length} numbers`, (values) => values.length === length);
  }
  list('ASHRAM_TIME', 'needs times above 0', (times) => times.every((time) => time > 0));
  list(
    'BINGO_STEP',
    `names different cards from 0 to ${CARDS - 1}`,
    (cards) => isDistinct(cards) && cards.every((card) => card >= 0 && card < CARDS),
  );
  list(
    'CHEST_COUNT',
    'rises beside CHEST_REDUCE',
    (counts) => rises(counts) && isAligned(counts, check.list('CHEST_REDUCE')),
  );
  list('EMY_LV', 'rises beyond all levels of foes', (bounds) => rises(bounds) && (bounds.at(-1) ?? 0) >= 999);
}
