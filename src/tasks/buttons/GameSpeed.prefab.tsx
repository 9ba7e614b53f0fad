/*
 * Builds the speed button, whose caption starts as FULL_SPEED because GameSpeed compares that text
 * to choose the next speed.
 */
import { at, Label, prefab } from '../../engine/index.ts';
import { RoundButton } from '../../screens/kit/index.ts';
import { FULL_SPEED, GameSpeed } from './GameSpeed.ts';

export default prefab('game', 'prefab/ui/cpt/GameSpeed', () => (
  <RoundButton icon="portal" caption={FULL_SPEED} colour="coral">
    <GameSpeed lbSpd={at('lb_caption', Label)} />
  </RoundButton>
));
