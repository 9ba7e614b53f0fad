/*
 * Writes a single offer, row 0 in version 1, with its title and three product keys passed through
 * offerTracks.
 */
import { table } from './kit/table.ts';
import { offerTracks } from './kit/tracks.ts';

/** One offer for all builds. */
export default table('FundGrowData', (row) => {
  row({
    id: 0,
    version: 1,
    ...offerTracks('fund_grow_title', ['jf39', 'jf40', 'jf53']),
    tip: ['lb_track_all', 'lb_track_all', 'lb_track_both'],
  });
});
