// The ad and payment sheets that all stand-ins share. Whoever plays decides how each ends.
import type { Platform } from '../../engine/index.ts';
import { command } from '../server/request.ts';
import { hostTexts } from './texts.ts';

/** How long the stand-in for an advertisement lasts. */
const AD_SECONDS = 5;

/** What a payment that was not made is reported as. */
export const PaymentFailure = { Refused: 1, Failed: -3, Unknown: -4 } as const;

/** Shows a few seconds that the player can sit out or cut short; resolves with whether they were sat out. */
export async function showAdSheet({ page, language }: Platform): Promise<boolean> {
  const { adTitle: title, ad: text, close } = hostTexts(language);
  return (await page.ask({ title, text, buttons: [close], seconds: AD_SECONDS })) < 0;
}

export interface Sale {
  title?: string;
  price?: string;
  /** An order of the game server, which is told of the payment before the game is, as a store would. */
  orderId?: string;
}

/** Lets the player pay, refuse or make the payment fail. Resolves with null when it is paid, else with the failure. */
export async function showPaySheet({ page, language }: Platform, sale: Sale): Promise<number | null> {
  const { title = '', price, orderId } = sale;
  const { trial, pay, refuse, fail } = hostTexts(language);
  const button = await page.ask({ title, text: price ? `${price}\n${trial}` : trial, buttons: [pay, refuse, fail] });
  if (button !== 0) return button === 1 ? PaymentFailure.Refused : PaymentFailure.Failed;
  const isNoticed = !orderId || (await new Promise((resolve) => command('store/pay', { order_id: orderId }, resolve)));
  return isNoticed ? null : PaymentFailure.Failed;
}
