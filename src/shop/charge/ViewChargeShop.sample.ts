import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import type { GameRecord } from '../../record/GameRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const [YUAN, DOLLARS] = [1, 2];

const tab =
  (index: number, record: Partial<GameRecord> = {}, priceId?: number) =>
  (): void => {
    pretend(gameRecord, record);
    if (priceId) pretend(ChannelConfig, { config: { ...ChannelConfig.config, priceId } });
    opening('ViewChargeShop', (view) => view.setInitPage(index))();
  };

export default {
  ViewChargeShop: tab(0),
  'ViewChargeShop-partly': tab(0, { cgDaily: '0000000101' }),
  'ViewChargeShop-soldOut': tab(0, { cgDaily: 'f'.repeat(12) }, YUAN),
  'ViewChargeShop-daily': tab(1, { cgDaily: '021' }),
  'ViewChargeShop-weekly': tab(2),
  'ViewChargeShop-weeklySoldOut': tab(2, { cgWeekly: 'f1f' }),
  'ViewChargeShop-ladderFresh': tab(3, { curCharge: 0, tcLv: 0 }),
  'ViewChargeShop-ladder': tab(3, { curCharge: 12.97, tcLv: 1 }, DOLLARS),
  'ViewChargeShop-ladderDone': tab(3, { curCharge: 6480, tcLv: 10 }, YUAN),
} satisfies Samples;
