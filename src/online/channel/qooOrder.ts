import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { log } from '../../base/utils/log.ts';
import type { OpenOrder } from './Payment.ts';

/** A purchase in the Qoo store, which is finished by consuming it. */
export const qooOrder = (id: string, token: string): OpenOrder => ({
  id,
  finish: () =>
    VeskJsb.consumeQoo(
      id,
      token,
      () => log('consume success!', id),
      (code) => log('consume fail! code:', code, id),
    ),
});
