import { type Node, reportError } from '../engine/index.ts';
import type { CptVeskScript } from './CptVeskScript.ts';
import type { VeskOrder } from './VeskOrder.ts';
import { createBlock, VeskOrderBlock } from './VeskOrderBlock.ts';
import { VeskParser } from './VeskParser.ts';
import { VeskScript } from './VeskScript.ts';
import {
  assert,
  OrderBlockType,
  OrderProtocolType,
  type ScriptEventData,
  ScriptStatus,
  SystemOrder,
  type TriggerType,
} from './VeskScriptDefine.ts';

/** A loop that runs more rounds than this in one frame never yields. */
const MAX_ROUNDS = 10_000;
/** Set orders in a Sync block restart the pass from within it, so a loop around them uses stack instead of rounds. */
const MAX_NESTED_PASSES = 200;

/**
 * One event of a script with its progress. A step is one pass down the block tree. Brackets and set orders cost no
 * frame: after them the pass is repeated without time. The methods below return true to ask for that.
 */
export class VeskEvent {
  readonly m_iId: number;
  readonly m_bIsParallel: boolean;
  readonly m_triggerType: TriggerType;
  readonly m_sTriggerString: string;
  /** The key under which the order that is executing will be suspended, set by `VeskScript.startSuspend`. */
  m_pSuspendObject: string | null = null;
  m_iSuspendTag = 0;

  private m_pOrderBlock = new VeskOrderBlock();
  /** An order may break its own event, for example by killing its enemy. The rest of that step must not run. */
  private wasReset = false;
  private rounds = 0;
  private nestedPasses = 0;

  private constructor(
    data: ScriptEventData,
    private readonly m_pScript: CptVeskScript,
  ) {
    this.m_iId = data.id;
    this.m_bIsParallel = data.isParallel;
    this.m_triggerType = data.eventTriggerType;
    this.m_sTriggerString = data.eventTriggerString ?? '';
  }

  /** Null, with a logged error, for an event without orders or with brackets that do not pair. */
  static newVeskEvent(data: ScriptEventData, runner: CptVeskScript): VeskEvent | null {
    const event = new VeskEvent(data, runner);
    const block = data.orders && createBlock(event, data.orders);
    assert(block, `initVeskEvent error id : ${data.id}`);
    if (!block) return null;
    event.m_pOrderBlock = block;
    return event;
  }

  getScript(): CptVeskScript {
    return this.m_pScript;
  }

  getStatus(): ScriptStatus {
    return this.m_pOrderBlock.m_status;
  }

  setStatus(status: ScriptStatus): void {
    this.m_pOrderBlock.m_status = status;
  }

  /** Makes it ready to start from the top. */
  resetEvent(): void {
    this.wasReset = true;
    this.m_pOrderBlock.initOrder();
  }

  /** Runs the event's step of one frame. */
  run(hookNode: Node | null, seconds: number): void {
    this.wasReset = false;
    this.rounds = 0;
    this.nestedPasses = 0;
    if (this.m_pOrderBlock.isEmpty()) this.setStatus(ScriptStatus.End);
    if (this.runBlock(hookNode, this.m_pOrderBlock, seconds)) this.runAgain(hookNode);
  }

  private runAgain(hookNode: Node | null): void {
    if (++this.nestedPasses > MAX_NESTED_PASSES) this.stopRunaway();
    while (this.runBlock(hookNode, this.m_pOrderBlock, 0));
    this.nestedPasses--;
  }

  private runBlock(hookNode: Node | null, block: VeskOrderBlock, seconds: number): boolean {
    if (this.wasReset || block.m_status === ScriptStatus.End) return false;
    if (block.m_fWaitTime > 0) {
      block.m_fWaitTime = Math.max(0, block.m_fWaitTime - seconds);
      return false;
    }
    if (block.m_blockType === OrderBlockType.Step) return this.runSequence(hookNode, block, seconds);
    for (let line = 1; line < block.lastLine(); line++) {
      const element = block.m_arrOrderProtocols[line];
      const again =
        element.m_type === OrderProtocolType.Block
          ? this.runBlock(hookNode, element, seconds)
          : this.parseOrder(hookNode, element, seconds);
      if (again) this.runAgain(hookNode);
    }
    return false;
  }

  private runSequence(hookNode: Node | null, block: VeskOrderBlock, seconds: number): boolean {
    while (!this.wasReset) {
      const element = block.m_arrOrderProtocols[block.m_iCurLine];
      if (element.m_type === OrderProtocolType.Block) return this.runBlock(hookNode, element, seconds);
      switch (element.getCommand()) {
        case SystemOrder.order_loop:
          if (!this.holds(element)) return this.leave(block);
          block.initOrder();
          block.m_iCurLine = 1;
          if (++this.rounds > MAX_ROUNDS) this.stopRunaway();
          break;
        case SystemOrder.order_endLoop:
          block.m_iCurLine = 0;
          break;
        case SystemOrder.order_if:
          block.m_iCurLine = this.holds(element) ? 1 : block.getElseIndex() + 1;
          if (block.m_iCurLine === 0) return this.leave(block);
          break;
        case SystemOrder.order_left:
          block.m_iCurLine++;
          break;
        case SystemOrder.order_else:
        case SystemOrder.order_endIf:
        case SystemOrder.order_right:
          return this.leave(block);
        default:
          return this.parseOrder(hookNode, element, seconds);
      }
    }
    return false;
  }

  private holds(order: VeskOrder): boolean {
    return VeskParser.getBool(this, order.getOrderString(0));
  }

  private leave(block: VeskOrderBlock): true {
    block.m_iCurLine = block.lastLine();
    block.toNextLine();
    return true;
  }

  private stopRunaway(): void {
    console.error(`Script "${this.m_pScript.getScriptName()}": a loop of "${this.m_sTriggerString}" never yields`);
    this.m_pScript.breakEvent(this);
  }

  private parseOrder(hookNode: Node | null, order: VeskOrder, seconds: number): boolean {
    if (this.wasReset || order.m_status !== ScriptStatus.Ready) return false;
    order.m_status = ScriptStatus.Go;
    const again = this.execute(hookNode, order, seconds);
    const { m_pSuspendObject: key, m_iSuspendTag: tag } = this;
    this.m_pSuspendObject = null;
    this.m_iSuspendTag = 0;
    if (this.wasReset) return false;
    if (key) VeskScript.addSuspendData(key, tag, order);
    else order.toNext();
    return again;
  }

  private execute(hookNode: Node | null, order: VeskOrder, seconds: number): boolean {
    switch (order.getCommand()) {
      case SystemOrder.order_setInt:
        VeskParser.setInt(this, order.getOrderString(0), VeskParser.getInt(this, order.getOrderString(1)));
        return true;
      case SystemOrder.order_setBool:
        VeskParser.setBool(this, order.getOrderString(0), VeskParser.getBool(this, order.getOrderString(1)));
        return true;
      case SystemOrder.order_setString:
        VeskParser.setString(order.getOrderString(0), order.getOrderString(1));
        return true;
      case SystemOrder.order_wait:
        if (order.m_pParent.m_blockType === OrderBlockType.Step) order.m_pParent.m_fWaitTime = order.getOrderFloat(0);
        return false;
      default:
        // An order that throws must not leave its event stuck, perhaps with the input blocked.
        try {
          VeskParser.getInstance()?.parseOrder(hookNode, this.m_pScript, this, order, seconds);
        } catch (failure) {
          reportError(failure);
        }
        return false;
    }
  }
}
