import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { describePurchases } from './purchaseCases.ts';

describePurchases('the starter gifts', () =>
  rowsOf('NewServerGift')
    .filter(({ priceId }) => priceId >= 0)
    .map(({ id, prodId, wave }) => ({
      prodId,
      async open(bot) {
        gameRecord.nsDay = 3 * wave;
        GRecord.refreshNewServerGiftCount();
        GViewTop.loadView('ViewNewServerGift', null, (view) =>
          view.scheduleOnce(() => view.list.scrollTo(id % 5), 0.1),
        );
        await bot.wait(0.4);
      },
      button: `gift${id}/btn_buy`,
      goods: `gift${id}`,
    })),
);
