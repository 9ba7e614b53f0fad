import { diamonds } from './kit/rewards.ts';
import { table } from './kit/table.ts';

export default table('CommunityReward', (row) => {
  for (const id of [0, 1]) row({ id, reward: [diamonds(30)] });
});
