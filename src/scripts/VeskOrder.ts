/*
 * Keeps the run state of one compiled order and resolves its parameters. A parameter is stored as
 * an index, not a value: the getters turn a position into that index and read the script's pool
 * for the kind they return, so callers must ask for the right kind. The event moves the status
 * from Ready to Go, and ending the order also advances the parent block.
 */
import type { VeskEvent } from './VeskEvent.ts';
import type { VeskOrderBlock } from './VeskOrderBlock.ts';
import { VeskScript } from './VeskScript.ts';
import { assert, type OrderData, OrderProtocolType, ScriptStatus, StringType } from './VeskScriptDefine.ts';

/** One order of an event: its id, its progress and access to its parameters. */
export class VeskOrder {
  readonly m_type = OrderProtocolType.Order;
  m_status: ScriptStatus = ScriptStatus.Ready;

  private m_iTag = 0;
  private cursor = 0;

  constructor(
    readonly event: VeskEvent,
    readonly m_pParent: VeskOrderBlock,
    private readonly data: OrderData,
  ) {}

  /**
   * Leaves the cursor alone, so sequential reads in a later loop round continue from the old
   * position unless resetOrderIndex runs first.
   */
  initOrder(): void {
    this.m_status = ScriptStatus.Ready;
  }

  /** Ends the order and moves its block on. */
  toNext(): void {
    // Must precede the parent call: a Sync block finishes only once every element between its
    // brackets is at End.
    this.m_status = ScriptStatus.End;
    this.m_pParent.toNextLine();
  }

  getCommand(): number {
    return this.data.id;
  }

  /** The tag under which it is suspended. */
  getOrderTag(): number {
    return this.m_iTag;
  }

  setOrderTag(tag: number): void {
    this.m_iTag = tag;
  }

  // --- parameters by position

  getOrderString(position: number): string {
    // Index -1 finds no entry, so a missing parameter yields an empty string.
    const entry = this.pools.stringSets[this.poolIndex(position)];
    if (entry?.type === StringType.Normal) return entry.content;
    return entry?.type === StringType.DictKey ? VeskScript.getDictContent(entry.content) : '';
  }

  getOrderInt(position: number): number {
    return this.pools.intSets[this.poolIndex(position)] ?? 0;
  }

  getOrderFloat(position: number): number {
    return this.pools.floatSets[this.poolIndex(position)] ?? 0;
  }

  getOrderBool(position: number): boolean {
    return this.pools.boolSets[this.poolIndex(position)] ?? false;
  }

  getOrderListID(position: number): number {
    const index = this.poolIndex(position);
    return index < 0 ? 0 : this.event.getScript().getListID(index);
  }

  getOrderListString(position: number): string {
    const index = this.poolIndex(position);
    return index < 0 ? '' : this.event.getScript().getListString(index);
  }

  // --- parameters one after the other

  resetOrderIndex(): void {
    this.cursor = 0;
  }

  getNextOrderString(): string {
    return this.getOrderString(this.cursor++);
  }

  getNextOrderInt(): number {
    return this.getOrderInt(this.cursor++);
  }

  getNextOrderFloat(): number {
    return this.getOrderFloat(this.cursor++);
  }

  getNextOrderBool(): boolean {
    return this.getOrderBool(this.cursor++);
  }

  getNextOrderListID(): number {
    return this.getOrderListID(this.cursor++);
  }

  getNextOrderListString(): string {
    return this.getOrderListString(this.cursor++);
  }

  private get pools() {
    return this.event.getScript().data;
  }

  /** -1 when the order has no such parameter. */
  private poolIndex(position: number): number {
    assert(position < this.data.params.length, 'index out of m_orders range!!');
    // With params [4, 0], position 1 gives pool index 0, while position 2 logs an error and gives
    // -1.
    return this.data.params[position] ?? -1;
  }
}
