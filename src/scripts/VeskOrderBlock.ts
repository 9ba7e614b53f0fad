import type { VeskEvent } from './VeskEvent.ts';
import { VeskOrder } from './VeskOrder.ts';
import {
  CLOSING_BRACKETS,
  OrderBlockType,
  type OrderData,
  OrderProtocolType,
  ScriptStatus,
  SystemOrder,
} from './VeskScriptDefine.ts';

/** An element of a block. */
type VeskOrderProtocol = VeskOrder | VeskOrderBlock;

/** Orders and nested blocks that run as a sequence or side by side. A nested block includes its two brackets. */
export class VeskOrderBlock {
  readonly m_type = OrderProtocolType.Block;
  readonly m_arrOrderProtocols: VeskOrderProtocol[] = [];
  m_status: ScriptStatus = ScriptStatus.Ready;
  /** The current element of a Step block. */
  m_iCurLine = 0;
  /** Seconds until the block goes on. */
  m_fWaitTime = 0;

  constructor(
    readonly m_pParent: VeskOrderBlock | null = null,
    readonly m_blockType: OrderBlockType = OrderBlockType.Step,
  ) {}

  /** Resets the block with everything in it. */
  initOrder(): void {
    this.m_status = ScriptStatus.Ready;
    this.m_iCurLine = 0;
    this.m_fWaitTime = 0;
    for (const element of this.m_arrOrderProtocols) element.initOrder();
  }

  getData(line: number): VeskOrderProtocol | null {
    return this.m_arrOrderProtocols[line] ?? null;
  }

  getSize(): number {
    return this.m_arrOrderProtocols.length;
  }

  lastLine(): number {
    return this.getSize() - 1;
  }

  isEmpty(): boolean {
    return this.getSize() === 0;
  }

  /** The line of the block's own `order_else`, or -1. */
  getElseIndex(): number {
    return this.m_arrOrderProtocols.findIndex(
      (element) => element.m_type === OrderProtocolType.Order && element.getCommand() === SystemOrder.order_else,
    );
  }

  /** Moves on after one of its elements has ended; a block that is done moves its parent on. */
  toNextLine(): void {
    if (this.m_blockType === OrderBlockType.Sync) {
      if (this.m_arrOrderProtocols.slice(1, -1).some((element) => element.m_status !== ScriptStatus.End)) return;
    } else if (this.m_iCurLine < this.lastLine()) {
      this.m_iCurLine++;
      return;
    }
    this.m_status = ScriptStatus.End;
    this.m_pParent?.toNextLine();
  }
}

/** Nests a flat list of orders by its brackets. Null when a bracket has no partner or a Sync block is empty. */
export function createBlock(event: VeskEvent, orders: readonly OrderData[]): VeskOrderBlock | null {
  const closers = [...CLOSING_BRACKETS.values()];
  const awaited: number[] = [];
  let block = new VeskOrderBlock();
  for (const data of orders) {
    const closer = CLOSING_BRACKETS.get(data.id);
    if (closer !== undefined) {
      const type = data.id === SystemOrder.order_sync ? OrderBlockType.Sync : OrderBlockType.Step;
      const nested = new VeskOrderBlock(block, type);
      block.m_arrOrderProtocols.push(nested);
      block = nested;
      awaited.push(closer);
    }
    block.m_arrOrderProtocols.push(new VeskOrder(event, block, data));
    if (!closers.includes(data.id)) continue;
    const neverEnds = block.m_blockType === OrderBlockType.Sync && block.getSize() === 2;
    if (awaited.pop() !== data.id || !block.m_pParent || neverEnds) return null;
    block = block.m_pParent;
  }
  return awaited.length === 0 ? block : null;
}
