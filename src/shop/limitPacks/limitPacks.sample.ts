import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CCD } from '../../base/define/CCD.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { openWindow } from '../packPopups/packWindows.ts';
import { PackPages } from './PackPages.ts';

function pretendPlayer(totalCharge: number, bought: readonly number[]): void {
  pretend(ChannelConfig, { channel: CCD.ChannelId.Bramor });
  pretend(GRecord, { getTotalCharge: () => totalCharge, getLimitChargeGift: (id: number) => bought.includes(id) });
}

const popup = (ids: readonly number[], bought: readonly number[] = []) =>
  opening(AD.CptName.ViewLimitPack, (view) => {
    pretendPlayer(0, bought);
    for (const pack of ids.flatMap((id) => DBManager.getLimitChargeGift(id) ?? [])) openWindow(pack);
    view.initViewLimitPack(ids);
  });

const lounge = (totalCharge: number) => opening(AD.CptName.ViewVIPShop, () => pretendPlayer(totalCharge, []));

export default {
  ViewLimitPack: popup([0, 100]),
  'ViewLimitPack-level': popup([104]),
  'ViewLimitPack-pub': popup([20]),
  'ViewLimitPack-sold': popup([23], [23]),
  ViewVIPShop: lounge(10_000),
  'ViewVIPShop-sold': opening(AD.CptName.ViewVIPShop, (view) => {
    pretendPlayer(10_000, []);
    view.scheduleOnce(() => {
      pretend(GRecord, { getLimitChargeGift: () => true });
      view.content.getComponentInChildren(PackPages)?.refresh();
    }, 0.05);
  }),
  'ViewVIPShop-empty': lounge(0),
} satisfies Samples;
