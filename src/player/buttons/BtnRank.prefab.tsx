import { at, prefab } from '../../engine/index.ts';
import { RedDot } from '../../screens/kit/index.ts';
import { BtnRank } from './BtnRank.ts';

export default prefab('game', 'prefab/ui/cpt/BtnRank', () => (
  <node>
    <BtnRank dot={at('red')} />
    <RedDot x={38} y={38} />
  </node>
));
