import levels from './FundRecruitRewardData.ts';
import { sumOf } from './kit/rewards.ts';
import { seasons } from './kit/seasons.ts';
import { table } from './kit/table.ts';
import { offerTracks } from './kit/tracks.ts';

export default table('FundRecruitData', (row) => {
  for (const [id, days] of seasons(4, 180).entries()) {
    const version = id + 1;
    const ofSeason = levels.rows.filter((level) => level.version === version);
    row({
      id,
      ...days,
      version,
      ...offerTracks('fund_pub_title', ['jf55', 'jf56', 'jf57']),
      tip: ['lb_track_all', 'lb_track_all', 'lb_track_both'],
      reward: sumOf(ofSeason.flatMap(({ reward1, reward2 }) => [reward1, reward2])),
    });
  }
});
