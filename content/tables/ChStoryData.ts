import { UNLIT_STREET } from './kit/mazes.ts';
import { hero } from './kit/rewards.ts';
import { table } from './kit/table.ts';

/** The first light that ever fell sits at the end of the street. */
export default table('ChStoryData', (row) => {
  row({ id: 0, mazeId: UNLIT_STREET, awards: [hero(830, 1)] });
});
