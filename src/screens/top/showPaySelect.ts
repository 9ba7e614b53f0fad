import { AD } from '../../base/define/AD.ts';
import { PayFailure, type Payment } from '../../online/channel/Payment.ts';
import type { ViewPaySelect } from '../channel/ViewPaySelect.ts';
import { ViewLayers } from './ViewLayers.ts';

/** Opens the choice of the payment method. The payment fails if that screen does not load. */
export function showPaySelect(payment: Payment): void {
  let hasOpened = false;
  const done = (view: ViewPaySelect) => {
    hasOpened = true;
    view.init(payment);
  };
  const fail = () => payment.failed(PayFailure.NoOrder);
  ViewLayers.loadView(AD.CptName.ViewPaySelect, null, done, fail);
  // A defeat or a journey may close it while it loads.
  ViewLayers.afterAllScreens(() => {
    if (!hasOpened) payment.cancelled();
  });
}
