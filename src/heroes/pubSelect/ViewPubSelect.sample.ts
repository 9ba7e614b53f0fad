import { PubUPManager } from '../../record/pub/PubUPManager.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

export default {
  ViewPubSelect: opening('ViewPubSelect'),
  'ViewPubSelect-plain': () => {
    pretend(PubUPManager, { getUPPoolData: () => null });
    opening('ViewPubSelect')();
  },
} satisfies Samples;
