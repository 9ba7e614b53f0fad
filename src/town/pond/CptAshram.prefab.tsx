import { Animation, at, Button, handler, Label, prefab } from '../../engine/index.ts';
import { bobbing } from '../../screens/heroes/motions.ts';
import {
  Cost,
  GAP,
  Heading,
  Icon,
  OnMap,
  Picture,
  part,
  QUIET,
  RedDot,
  Row,
  Small,
  Well,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { CptAshram } from './CptAshram.ts';

const slot = prefab('game', 'prefab/ui/part/CptAshram', () => (
  <node width={240} height={220}>
    <CptAshram
      m_ndTagAdd={at('add')}
      m_ndMod={at('model')}
      m_ndPanel={at('info')}
      m_ndCanGet={at('can_get')}
      m_ndCount={at('pieces')}
      m_lbCount={at('lb_pieces', Label)}
      m_label={at('lb_state', Label)}
      m_cptCost={at('cost', CptCost)}
      freeText={at('lb_free')}
    />
    <Button isFinal handlers={[handler(CptAshram, 'onClick')]} />
    <Picture of="house/lily_pad" motion={bobbing(4, 3.4)}>
      <node name="model" y={-2} scale={0.85} />
      <Picture name="add" of="house/plus" y={28} />
    </Picture>
    <node name="can_get" x={-84} y={70}>
      <Animation clips={{ hop: bobbing(10, 0.9) }} auto="hop" />
      <Icon of="piece" size={60} />
      <RedDot x={24} y={24} scale={0.8} active />
    </node>
    <OnMap name="lb_free" text="building_ashram_wait" y={2} maxWidth={200} />
    <Well name="info" width={204} height={80} y={-62}>
      <Row name="pieces" gap={GAP.near} y={15}>
        <Icon of="piece" size={34} />
        <Heading name="lb_pieces" />
      </Row>
      <Cost y={15} scale={0.9} />
      <Small name="lb_state" color={QUIET} y={-19} maxWidth={188} />
    </Well>
  </node>
));

export const pondSlot = part(CptAshram, slot);
export default slot;
