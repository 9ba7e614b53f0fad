import { at, NumberLabel, prefab, Sprite } from '../../engine/index.ts';
import { SmallPill } from '../kit/index.ts';
import { CptResBar } from './CptResBar.ts';

/** The resource bar at the left of the battle, with a fill for the used capacity. */
export default prefab('game', 'prefab/ui/cpt/CptResBar2', () => (
  <SmallPill>
    <CptResBar
      m_ndBtnAdd={at('btn_add')}
      m_lbCount={at('count', NumberLabel)}
      m_spIcon={at('icon', Sprite)}
      m_spPbCount={at('fill', Sprite)}
    />
    <node name="btn_add" active={false} />
  </SmallPill>
));
