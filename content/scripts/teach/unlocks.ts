import { GD } from '../../../src/base/define/GD.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import challenges from '../../tables/ChallengeData.ts';
import { TOWN } from '../../tables/kit/fieldMaps.ts';
import {
  announce,
  announceChallenge,
  isBuilt,
  isUnlocked,
  lesson,
  lessons,
  nan,
  on,
  type Step,
  script,
  spokenBy,
  talk,
  talkAt,
  when,
} from '../kit/index.ts';

const { FuncId, View } = GD;

const dewey = spokenBy(170);

interface News {
  tag: number;
  condition: string;
  lesson: Step;
}

const news = (tag: number, steps: Step, condition: string): News => ({
  tag,
  condition,
  lesson: lesson(tag, steps, condition),
});

const functionNews = (tag: number, func: GD.FuncId, condition?: string): News =>
  news(tag, announce(func), condition ? `${isUnlocked(func)} && ${condition}` : isUnlocked(func));

/** Tells the first news that is due, so that one visit to the town brings at most one. */
const tellFirst = ([first, ...rest]: readonly News[]): Step =>
  when(`event[${first.tag}] == 0 && ${first.condition}`, first.lesson, rest.length > 0 ? tellFirst(rest) : undefined);

const TEAM = functionNews(46, FuncId.SelectHero);
const HOUSES = functionNews(47, FuncId.QuickAccess);
const TASK_BOARD = functionNews(48, FuncId.Task);
const MAGIC = functionNews(49, FuncId.Magic);
export const challengeNewsTag = (challenge: number) => 34 + challenge;

/** Where offers are hidden, so are the buttons that lead to them. */
const SHOWS_OFFERS = 'hidePayInfo == 0';

/** What came with a level or a building waits for the next visit to the town, never to interrupt a fight. */
const TOWN_NEWS: readonly News[] = [
  functionNews(30, FuncId.Ranking),
  functionNews(31, FuncId.Benifit, SHOWS_OFFERS),
  functionNews(32, FuncId.ChargeShop, `isIap == 1 && ${SHOWS_OFFERS}`),
  functionNews(33, FuncId.Gift, SHOWS_OFFERS),
  TEAM,
  HOUSES,
  TASK_BOARD,
  functionNews(50, FuncId.BountyTask),
  MAGIC,
  ...challenges.rows
    .toSorted((one, other) => one.level - other.level)
    .map(({ id, level }) =>
      news(challengeNewsTag(id), announceChallenge(id), `playerLv >= ${level} && ${isBuilt(ObjectId.ChallengeHall)}`),
    ),
];

export const TOWN_NEWS_TAGS = TOWN_NEWS.map(({ tag }) => tag);

const ABOUT_PORTALS = nan('tk_map_0');

/** The task can be claimed anywhere. On the two maps that the World Portal joins, the camera shows it. */
const showWorldPortal = when(
  'curMap == 0',
  talkAt(480, 1380, ABOUT_PORTALS),
  when(`curMap == ${TOWN}`, talkAt(4100, 2020, ABOUT_PORTALS), talk(ABOUT_PORTALS)),
);

export default [
  lessons({
    [on.mainTask(3)]: lesson(9, [talk(dewey('tk_dewey')), announce(FuncId.HeroList)]),
    [on.mainTask(6)]: lesson(10, [showWorldPortal, announce(FuncId.Map)], isUnlocked(FuncId.Map)),
    [on.mainTask(11)]: HOUSES.lesson,
    [on.mainTask(25)]: TASK_BOARD.lesson,
    [on.mainTask(52)]: MAGIC.lesson,
    [on.closeView(View.ViewPub)]: TEAM.lesson,
  }),
  script('Area', { area_1000_0: when(isUnlocked(FuncId.HeroList), tellFirst(TOWN_NEWS)) }),
];
