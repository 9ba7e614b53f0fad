import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend } from '../../screens/samples.ts';
import { inTown } from '../common/inTown.ts';

const withCleared = (levels: number, screen: 'ViewChCoin' | 'ViewChGuard') => () => {
  pretend(GRecord, { getChCoinLv: () => levels, getChGuardLv: () => levels });
  opening(screen)();
};

export default inTown({
  ViewChCoin: withCleared(0, 'ViewChCoin'),
  'ViewChCoin-cleared': withCleared(20, 'ViewChCoin'),
  ViewChGuard: withCleared(3, 'ViewChGuard'),
  'ViewChGuard-cleared': withCleared(20, 'ViewChGuard'),
});
