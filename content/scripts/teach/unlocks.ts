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
  once,
  type Step,
  script,
  spokenBy,
  talk,
  talkAt,
  ui,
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

/** Where offers are hidden, so are the buttons that lead to them. */
const SHOWS_OFFERS = 'hidePayInfo == 0';

const RANKINGS = functionNews(30, FuncId.Ranking);
const BENEFITS = functionNews(31, FuncId.Benifit, SHOWS_OFFERS);
const GIFT_PASS = functionNews(33, FuncId.Gift, SHOWS_OFFERS);
const TEAM = functionNews(46, FuncId.SelectHero);
const HOUSES = functionNews(47, FuncId.QuickAccess);
const TASK_BOARD = functionNews(48, FuncId.Task);
const MAGIC = functionNews(49, FuncId.Magic);
const BOUNTIES = functionNews(50, FuncId.BountyTask);

export const challengeNewsTag = (challenge: number) => 34 + challenge;

const CHALLENGES = challenges.rows
  .toSorted((one, other) => one.level - other.level)
  .map(({ id, level }) =>
    news(challengeNewsTag(id), announceChallenge(id), `playerLv >= ${level} && ${isBuilt(ObjectId.ChallengeHall)}`),
  );

/** What came with a level or a building waits for the next visit to the town, never to interrupt a fight. */
const TOWN_NEWS: readonly News[] = [
  RANKINGS,
  BENEFITS,
  functionNews(32, FuncId.ChargeShop, `isIap == 1 && ${SHOWS_OFFERS}`),
  GIFT_PASS,
  TEAM,
  HOUSES,
  TASK_BOARD,
  BOUNTIES,
  MAGIC,
  ...CHALLENGES,
];

export const TOWN_NEWS_TAGS = TOWN_NEWS.map(({ tag }) => tag);

/**
 * Whoever finds something by himself needs no news of it. Its button, which may still wait for the announcement, shows at
 * once.
 */
const found = ({ tag, condition }: News): Step => once(tag, ui.showFunctions(), condition);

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
    [on.openView(View.ViewRank)]: found(RANKINGS),
    [on.openView(View.ViewBenifit)]: found(BENEFITS),
    [on.openView(View.ViewGift)]: found(GIFT_PASS),
    [on.openView(View.ViewSelectHero)]: found(TEAM),
    [on.openView(View.ViewQuickAccess)]: found(HOUSES),
    [on.openView(View.ViewTask)]: found(TASK_BOARD),
    [on.openView(View.ViewBountyTask)]: found(BOUNTIES),
    [on.openView(View.ViewChallenge)]: CHALLENGES.map(found),
  }),
  script('Area', { area_1000_0: when(isUnlocked(FuncId.HeroList), tellFirst(TOWN_NEWS)) }),
];
