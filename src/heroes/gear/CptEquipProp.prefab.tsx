import { prefab } from '../../engine/index.ts';
import { CptEquipProp } from './CptEquipProp.ts';
import { PropertyRow, propertyLineFields } from './PropertyLine.tsx';

export default prefab('game', 'prefab/ui/part/CptEquipProp', () => (
  <PropertyRow width={384} height={48}>
    <CptEquipProp {...propertyLineFields()} />
  </PropertyRow>
));
