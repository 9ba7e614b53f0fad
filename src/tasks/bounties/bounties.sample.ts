import { gameRecord } from '../../record/live.ts';
import { opening, type Samples } from '../../screens/samples.ts';
import { rollOffers } from './offers.ts';

const board = (bountyTask: number[], bountyCur: number, bountyProgress: number) => () => {
  gameRecord.bountyCur = -1;
  rollOffers();
  Object.assign(gameRecord, { bountyTask, bountyCur, bountyProgress, bountyComplete: 0 });
  opening('ViewBountyTask')();
};

export default {
  ViewBountyTask: board([1, 12, 23], -1, 0),
  'ViewBountyTask-empty': board([3, -1, 15], 0, 7),
  'ViewBountyTask-max': board([30, 37, 27], 0, 200),
  ViewBountyRefresh: opening('ViewBountyRefresh'),
} satisfies Samples;
