import type { VeskEvent } from '../../scripts/VeskEvent.ts';
import type { VeskOrder } from '../../scripts/VeskOrder.ts';
import type { GameOrderName, ORDER_PARAMETERS, ValuesOf } from './GOrderSet.ts';

/** What a game order is executed with, beside its parameters. */
interface OrderContext {
  event: VeskEvent;
  order: VeskOrder;
  /** The script variables that all scripts share. */
  variables: { m_iRandomValue: number };
}

/** A function for each game order, which gets the order's parameters as values. */
export type OrderHandlers = {
  [Name in GameOrderName]: (context: OrderContext, ...values: ValuesOf<(typeof ORDER_PARAMETERS)[Name]>) => void;
};
