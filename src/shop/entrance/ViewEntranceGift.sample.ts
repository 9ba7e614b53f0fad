import { opening, type Samples } from '../../screens/samples.ts';

export default {
  ViewEntranceGift: opening('ViewEntranceGift', (view) => view.initView(0)),
  'ViewEntranceGift-claim': opening('ViewEntranceGift', (view) => view.initView(1)),
} satisfies Samples;
