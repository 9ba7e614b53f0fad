import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const card =
  (index: number, days: number, canCollect = false) =>
  (): void => {
    pretend(GRecord, { getCardDay: () => days, checkCardReward: () => canCollect });
    opening('ViewCardInfo', (view) => {
      view.index = index;
    })();
  };

export default {
  ViewCardInfo: card(2, 0),
  'ViewCardInfo-active': card(0, 23, true),
  'ViewCardInfo-lifetime': card(1, -1),
} satisfies Samples;
