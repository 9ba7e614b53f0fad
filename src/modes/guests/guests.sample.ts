import { opening } from '../../screens/samples.ts';
import { inTown } from '../common/inTown.ts';

export default inTown({
  ViewSupportHero: opening('ViewSupportHero', (view) => view.initViewSupportHero(200, 12)),
  ViewMazeHero: opening('ViewMazeHero', (view) => view.initView([20, 60, 80])),
  'ViewMazeHero-one': opening('ViewMazeHero', (view) => view.initView([20])),
});
