import { type Node, type Point, resetOnRestart } from '../engine/index.ts';
import type { CptVeskScript } from './CptVeskScript.ts';
import {
  allocateBool,
  allocateMath,
  calculateBool,
  calculateMath,
  checkArrary,
  isBoolExpression,
  isInt,
  isMathExpression,
  leadingInt,
} from './expressions.ts';
import type { VeskEvent } from './VeskEvent.ts';
import type { VeskOrder } from './VeskOrder.ts';
import { TriggerType } from './VeskScriptDefine.ts';

/**
 * The interpreter's link to the game. The game implements the hooks; the static half evaluates the texts of scripts
 * with them. The hook node is always the parent of the runner's node.
 */
export abstract class VeskParser {
  private static s_pInstanceVeskParser: VeskParser | null = null;

  constructor() {
    VeskParser.s_pInstanceVeskParser ??= this;
  }

  /** Each of these three reads a variable, or writes `value` to it when `set` is true. */
  abstract defineInt(event: VeskEvent, name: string, value: number, set: boolean): number;
  abstract defineString(name: string, value: string, set: boolean): string;
  abstract defineIntArray(name: string, key: number, value: number, set: boolean): number;

  abstract checkTriggerClick(
    hookNode: Node | null,
    runner: CptVeskScript,
    event: VeskEvent,
    position: Point,
    nodeName: string,
  ): boolean;
  abstract checkTriggerCustom(hookNode: Node | null, runner: CptVeskScript, event: VeskEvent, name: string): boolean;
  abstract checkTriggerArea(
    hookNode: Node | null,
    runner: CptVeskScript,
    event: VeskEvent,
    nodeName: string,
    isNextArea: boolean,
  ): boolean;

  /** Called when an event has ended. */
  abstract checkEventExit(hookNode: Node | null, runner: CptVeskScript, event: VeskEvent): void;

  /** Executes an order that is not a system order. */
  abstract parseOrder(
    hookNode: Node | null,
    runner: CptVeskScript,
    event: VeskEvent,
    order: VeskOrder,
    seconds: number,
  ): void;

  /** The first parser that was created. */
  static getInstance(): VeskParser | null {
    return VeskParser.s_pInstanceVeskParser;
  }

  /** Whether an event's trigger passes. A Call event never passes by itself. */
  static checkEventEnter(hookNode: Node | null, runner: CptVeskScript, event: VeskEvent, position: Point): boolean {
    const { m_triggerType: type, m_sTriggerString: text } = event;
    const parser = VeskParser.getInstance();
    switch (type) {
      case TriggerType.Null:
        return true;
      case TriggerType.Expression:
        return VeskParser.getBool(event, text);
      case TriggerType.Click:
        return parser?.checkTriggerClick(hookNode, runner, event, position, text) ?? false;
      case TriggerType.Custom:
        return parser?.checkTriggerCustom(hookNode, runner, event, text) ?? false;
      case TriggerType.Area:
      case TriggerType.NextArea:
        return parser?.checkTriggerArea(hookNode, runner, event, text, type === TriggerType.NextArea) ?? false;
      default:
        return false;
    }
  }

  /** Evaluates a condition. One without an operator is a variable name, so "1" and "event[3]" alone are false. */
  static getBool(event: VeskEvent, text: string): boolean {
    if (text === 'true' || text === 'false') return text === 'true';
    if (!isBoolExpression(text)) return VeskParser.readVariable(event, text) !== 0;
    return calculateBool(allocateBool(text), (operand) => VeskParser.getInt(event, operand));
  }

  /** Writes a variable; array elements are not recognised. */
  static setBool(event: VeskEvent, name: string, value: boolean): void {
    VeskParser.getInstance()?.defineInt(event, name, Number(value), true);
  }

  /** Evaluates an expression. Division is real division. */
  static getInt(event: VeskEvent, text: string): number {
    if (isMathExpression(text)) {
      return calculateMath(allocateMath(text), (operand) => VeskParser.getInt(event, operand));
    }
    if (isInt(text)) return leadingInt(text);
    const element = checkArrary(text);
    if (element) return VeskParser.getIntArray(element.name, VeskParser.getInt(event, element.key));
    return VeskParser.readVariable(event, text);
  }

  /** Writes a variable or an array element. */
  static setInt(event: VeskEvent, target: string, value: number): void {
    const element = checkArrary(target);
    if (element) VeskParser.setIntArray(element.name, VeskParser.getInt(event, element.key), value);
    else VeskParser.getInstance()?.defineInt(event, target, value, true);
  }

  static getString(name: string): string {
    return VeskParser.getInstance()?.defineString(name, '', false) ?? '';
  }

  static setString(name: string, value: string): void {
    VeskParser.getInstance()?.defineString(name, value, true);
  }

  static getIntArray(name: string, key: number): number {
    return VeskParser.getInstance()?.defineIntArray(name, key, 0, false) ?? 0;
  }

  static setIntArray(name: string, key: number, value: number): void {
    VeskParser.getInstance()?.defineIntArray(name, key, value, true);
  }

  private static readVariable(event: VeskEvent, name: string): number {
    return VeskParser.getInstance()?.defineInt(event, name, 0, false) ?? 0;
  }

  static {
    resetOnRestart(this);
  }
}
