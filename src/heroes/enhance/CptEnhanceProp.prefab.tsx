import { at, Button, handler, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, Picture, QUIET, Small, TOUCH } from '../../screens/kit/index.ts';
import { PropertyRow, propertyLineFields } from '../gear/PropertyLine.tsx';
import { CptEnhanceProp } from './CptEnhanceProp.ts';

export default prefab('game', 'prefab/ui/part/CptEnhanceProp', () => (
  <PropertyRow width={CONTENT_WIDTH} height={80} end={TOUCH}>
    <CptEnhanceProp
      {...propertyLineFields()}
      lockButton={at('btn_keep')}
      lockedMark={at('locked')}
      unlockedMark={at('unlocked')}
      fixedMark={at('lb_fixed')}
    />
    <Small name="lb_fixed" text="lb_refine_fixed" color={QUIET} x={262} maxWidth={80} />
    <node name="btn_keep" x={262} width={TOUCH} height={TOUCH}>
      <Button handlers={[handler(CptEnhanceProp, 'onLockBtnClicked')]} />
      <Picture name="locked" of="lock" />
      <Picture name="unlocked" of="unlock" />
    </node>
  </PropertyRow>
));
