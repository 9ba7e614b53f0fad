import { GD } from '../../base/define/GD.ts';
import { gameRecord } from '../../record/live.ts';
import { BOARD_PAGES, DAILY_PAGE, openReadyChests } from '../../record/tasks/boardPages.ts';
import { opening, type Samples } from '../../screens/samples.ts';

const CLAIMED = GD.TaskComplete;

function fillBoard(daily: number[], weekly: number[]): void {
  Object.assign(gameRecord, { dailyTask: daily, weeklyTask: weekly, dailyTaskR: '', weeklyTaskR: '' });
}

export default {
  ViewTask: () => {
    fillBoard([CLAIMED, 96, 5, CLAIMED, CLAIMED, CLAIMED, 2, CLAIMED], [5]);
    DAILY_PAGE.markOpened(DAILY_PAGE.chests()[0]);
    opening('ViewTask')();
  },
  'ViewTask-empty': () => {
    fillBoard([], []);
    opening('ViewTask')();
  },
  'ViewTask-max': () => {
    const [daily, weekly] = BOARD_PAGES.map((page) => page.tasks().map(() => CLAIMED));
    fillBoard(daily, weekly);
    openReadyChests();
    opening('ViewTask', (view) =>
      view.scheduleOnce(() => {
        view.tabs.selected = 1;
        view.tabs.onClickTab();
      }, 0.05),
    )();
  },
} satisfies Samples;
