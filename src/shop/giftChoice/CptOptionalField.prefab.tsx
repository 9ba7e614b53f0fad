import { at, Label, prefab } from '../../engine/index.ts';
import { Card, Heading, part } from '../../screens/kit/index.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { CptOptionalField } from './CptOptionalField.ts';

const row = prefab('game', 'prefab/ui/part/CptOptionalField', () => (
  <Card height={152}>
    <CptOptionalField title={at('lb_field', Label)} goods={at('goods')} />
    <Heading name="lb_field" align="left" x={-286} wrap={190} />
    <Goods anchorX={1} x={292} maxWidth={380} />
  </Card>
));

export default row;
export const optionalField = part(CptOptionalField, row);
