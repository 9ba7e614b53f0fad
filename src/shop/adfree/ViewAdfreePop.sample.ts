import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const FIVE_DAYS = 432_000_000;

export default {
  ViewAdfreePop: opening('ViewAdfreePop'),
  'ViewAdfreePop-running': () => {
    const end = ServerTool.timestamp + FIVE_DAYS;
    pretend(GRecord, { checkAdFree: () => true, getResTime: () => end });
    opening('ViewAdfreePop')();
  },
  ViewAdCardTips: opening('ViewAdCardTips'),
} satisfies Samples;
