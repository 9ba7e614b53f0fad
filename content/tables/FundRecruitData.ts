/*
 * Makes one offer for each entry of seasons(180), whose days are spread into the row; versions
 * count from 1, ids from 0.
 */
import { seasons } from './kit/seasons.ts';
import { table } from './kit/table.ts';
import { offerTracks } from './kit/tracks.ts';

export default table('FundRecruitData', (row) => {
  for (const [id, days] of seasons(180).entries()) {
    row({
      id,
      ...days,
      version: id + 1,
      ...offerTracks('fund_pub_title', ['jf55', 'jf56', 'jf57']),
      tip: ['lb_track_all', 'lb_track_all', 'lb_track_both'],
    });
  }
});
