import { at, NumberLabel, prefab, Sprite } from '../../engine/index.ts';
import { ResourcePill } from '../kit/index.ts';
import { CptResBar } from './CptResBar.ts';

/** The resource bar at the top of the screen, as wide as its number. */
export default prefab('game', 'prefab/ui/cpt/CptResBar', () => (
  <ResourcePill>
    <CptResBar m_ndBtnAdd={at('btn_add')} m_lbCount={at('count', NumberLabel)} m_spIcon={at('icon', Sprite)} />
    <node name="btn_add" active={false} />
  </ResourcePill>
));
