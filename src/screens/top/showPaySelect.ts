import { AD } from '../../base/define/AD.ts';
import { PayFailure, type Payment } from '../../online/channel/Payment.ts';
import { ViewLayers } from './ViewLayers.ts';

/** Opens the choice of the payment method. The payment fails if that screen does not load. */
export function showPaySelect(payment: Payment): void {
  const fail = () => payment.failed(PayFailure.NoOrder);
  ViewLayers.loadView(AD.CptName.ViewPaySelect, null, (view) => view.init(payment), fail);
}
