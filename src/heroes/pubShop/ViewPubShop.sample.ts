import { GD } from '../../base/define/GD.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const answering = (answer: string | null) => (): void => {
  pretend(ServerTool, { getPubShopData: (done) => done?.(answer) });
  GRecord.setResItem(GD.ItemId.PubScore, 1640, false);
  if (GRecord.getPubBuy(2) === 0) GRecord.addPubBuy(2, 2);
  opening('ViewPubShop')();
};

export default {
  ViewPubShop: answering('[1,2,4]'),
  'ViewPubShop-empty': answering(null),
} satisfies Samples;
