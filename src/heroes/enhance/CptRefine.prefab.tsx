import { at, handler, prefab, Toggle } from '../../engine/index.ts';
import { CONTENT_WIDTH, Picture, TOUCH } from '../../screens/kit/index.ts';
import { PropertyRow, propertyLineFields } from '../gear/PropertyLine.tsx';
import { CptRefine } from './CptRefine.ts';

export default prefab('game', 'prefab/ui/part/CptRefine', () => (
  <PropertyRow width={CONTENT_WIDTH} height={TOUCH} end={76}>
    <CptRefine {...propertyLineFields()} toggle={at('tick', Toggle)} />
    <node name="tick" width={CONTENT_WIDTH} height={TOUCH}>
      <Toggle mark={at('ticked')} unmark={at('unticked')} handlers={[handler(CptRefine, 'onToggleClicked')]} />
      <Picture name="unticked" of="check_off" x={266} />
      <Picture name="ticked" of="check_on" x={266} />
    </node>
  </PropertyRow>
));
