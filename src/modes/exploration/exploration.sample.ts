import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const COAST = 2;

export default {
  ViewExploration: opening('ViewExploration', () => {
    for (const object of [990, 0, 1, 400]) GRecord.setIaOpen(object, 1);
  }),
  'ViewExploration-finished': opening('ViewExploration', () => {
    pretend(GRecord, { getWorld: () => 1, getExploredEntry: () => 9 });
    if (!GRecord.checkExploredMap(COAST)) GRecord.addExploredMap(COAST);
  }),
} satisfies Samples;
