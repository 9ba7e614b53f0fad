import { prefab } from '../../engine/index.ts';
import { QuantityDialog } from '../../screens/quantity/ViewForgeQuantity.prefab.tsx';
import { ViewGiftQuantity } from './ViewGiftQuantity.ts';

export default prefab('game', 'prefab/ui/view/ViewGiftQuantity', () => <QuantityDialog of={ViewGiftQuantity} />);
