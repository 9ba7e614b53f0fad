import { prefab } from '../../engine/index.ts';
import { part } from '../../screens/kit/index.ts';
import { AdfreeController, AdfreeOffer } from './AdfreeOffer.tsx';
import { ViewAdfreePop } from './ViewAdfreePop.ts';

const page = prefab('game', 'prefab/ui/part/CptAdfreePage', () => (
  <node>
    <AdfreeController isPageMode />
    <AdfreeOffer />
  </node>
));

/** The offer as a page of the shop. */
export const adFreeOffer = part(ViewAdfreePop, page);
export default page;
