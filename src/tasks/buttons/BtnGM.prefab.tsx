/*
 * Builds a round coral button and attaches BtnGM, which handles its taps and visibility.
 */
import { prefab } from '../../engine/index.ts';
import { RoundButton } from '../../screens/kit/index.ts';
import { BtnGM } from './BtnGM.ts';

export default prefab('game', 'prefab/ui/cpt/BtnGM', () => (
  <RoundButton icon="settings" caption="GM" colour="coral">
    <BtnGM />
  </RoundButton>
));
