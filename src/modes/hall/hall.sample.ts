import { opening } from '../../screens/samples.ts';
import { atLevel } from '../common/atLevel.ts';
import { inTown } from '../common/inTown.ts';

export default inTown({
  ViewChallenge: atLevel(27, opening('ViewChallenge')),
  'ViewChallenge-first': atLevel(14, opening('ViewChallenge')),
});
