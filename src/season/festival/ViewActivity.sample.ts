import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { drawCard, refreshGameBingoData } from '../../record/season/bingo.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { MgrActivity } from '../activity/MgrActivity.ts';

/** Opens the last festival of the calendar, which is far from its closing days. */
const festival =
  ({ draws = 0, earlierDraws = 0, usedToday = 0, tab = 0 }) =>
  () => {
    const activity = rowsOf('ActivityData').at(-1);
    const game = activity && DBManager.getActBingoData(activity.gameId);
    if (!activity || !game) throw new Error('There is no festival');
    pretend(MgrActivity, { getCurActivity: () => activity });
    GRecord.resetActivity(activity.id);
    GRecord.setActProgress(earlierDraws);
    GRecord.setActResetCount(usedToday);
    GRecord.setActGiftCount(0, usedToday);
    GRecord.addResItem(activity.itemId, 60, { save: false, toast: false });
    refreshGameBingoData(game);
    for (let draw = 0; draw < draws; draw++) drawCard(game);
    opening(AD.CptName.ViewActivity, (view) => view.scheduleOnce(() => view.onClickLabel(tab), 0.05))();
  };

export default {
  ViewActivity: festival({ draws: 7 }),
  'ViewActivity-empty': festival({}),
  'ViewActivity-max': festival({ draws: 21, earlierDraws: 25, usedToday: 2 }),
  'ViewActivity-gift': festival({ tab: 1 }),
  'ViewActivity-giftTaken': festival({ tab: 1, usedToday: 2 }),
} satisfies Samples;
