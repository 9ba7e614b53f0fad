import { Component, type Node, type Point } from '../engine/index.ts';
import { VeskEvent } from './VeskEvent.ts';
import type { VeskListItem } from './VeskList.ts';
import { VeskParser } from './VeskParser.ts';
import { VeskScript } from './VeskScript.ts';
import { assert, ListType, type ScriptData, ScriptStatus, ScriptType, TriggerType } from './VeskScriptDefine.ts';

const ORIGIN: Point = { x: 0, y: 0 };
const NO_SCRIPT: ScriptData = {
  scriptName: '',
  type: ScriptType.Null,
  boolSets: [],
  events: [],
  floatSets: [],
  intSets: [],
  listIndexSets: [],
  listInfoSets: [],
  stringSets: [],
};

/** Runs one event script on its node: starts events by name, condition or click and steps them once a frame. */
export class CptVeskScript extends Component {
  /** Shared with every runner of the same script and never changed. */
  data = NO_SCRIPT;

  private m_bIsRun = false;
  private m_arrClickEvents: VeskEvent[] = [];
  private m_mapCallEvents = new Map<string, VeskEvent>();
  private m_arrAreaEvents: VeskEvent[] = [];
  private m_arrAutoCheckEvents: VeskEvent[] = [];
  /** Replaced, never changed in place, so that orders may start and break events while it is walked. */
  private m_arrRunningEvents: readonly VeskEvent[] = [];
  private m_mapTempNodes = new Map<string, Node>();
  private inputBlocks: { event: VeskEvent; release: () => void }[] = [];

  /** Adds a started runner for the script of that name. With an unknown name it does nothing. */
  static attach(node: Node, scriptName: string): CptVeskScript {
    const runner = node.addComponent(CptVeskScript);
    runner.initCptVeskScript(VeskScript.getScriptData(scriptName));
    runner.setStartRun(true);
    return runner;
  }

  initCptVeskScript(data: ScriptData | null): true {
    this.breakAllEvent();
    this.data = data ?? NO_SCRIPT;
    this.m_arrClickEvents = [];
    this.m_mapCallEvents.clear();
    this.m_arrAreaEvents = [];
    this.m_arrAutoCheckEvents = [];
    this.m_mapTempNodes.clear();
    for (const entry of this.data.events) {
      const event = VeskEvent.newVeskEvent(entry, this);
      if (event) this.fileByTrigger(event);
    }
    return true;
  }

  private fileByTrigger(event: VeskEvent): void {
    const type = event.m_triggerType;
    if (type === TriggerType.Call) this.m_mapCallEvents.set(event.m_sTriggerString, event);
    else if (type === TriggerType.Click) this.m_arrClickEvents.push(event);
    else if (type === TriggerType.Area || type === TriggerType.NextArea) this.m_arrAreaEvents.push(event);
    else this.m_arrAutoCheckEvents.push(event);
  }

  setStartRun(runs: boolean): void {
    this.m_bIsRun = runs;
  }

  getScriptName(): string {
    return this.data.scriptName;
  }

  getRunningEventCount(): number {
    return this.m_arrRunningEvents.length;
  }

  protected override update(seconds: number): void {
    if (this.m_bIsRun && !VeskScript.pause) this.run(seconds);
  }

  protected override onDestroy(): void {
    this.breakAllEvent();
  }

  // --- starting events

  /** Starts the Call event of that name if it may start. Returns it either way, or null when there is none. */
  callEvent(name: string): VeskEvent | null {
    const event = this.m_mapCallEvents.get(name);
    if (event) this.checkEvent(event, ORIGIN, true);
    return event ?? null;
  }

  /** Returns false when a Click event took the click. */
  onClicked(position: Point): boolean {
    console.log('onClicked : ', position);
    return !this.m_arrClickEvents.some((event) => this.checkEvent(event, position, false));
  }

  checkAreaEvents(kind: typeof TriggerType.Area | typeof TriggerType.NextArea): void {
    for (const event of this.m_arrAreaEvents) if (event.m_triggerType === kind) this.checkEvent(event, ORIGIN, false);
  }

  /** Starts an event if it may. One that is not parallel is refused, not queued, while any other runs. */
  checkEvent(event: VeskEvent, position: Point, skipTrigger: boolean): boolean {
    if (event.getStatus() !== ScriptStatus.Ready || VeskScript.getEventTag(event.m_iId) > 0) return false;
    if (this.m_arrRunningEvents.length > 0 && !event.m_bIsParallel) return false;
    if (!skipTrigger && !VeskParser.checkEventEnter(this.node.parent, this, event, position)) return false;
    event.setStatus(ScriptStatus.Go);
    this.m_arrRunningEvents = [...this.m_arrRunningEvents, event];
    return true;
  }

  // --- stepping and stopping

  run(seconds: number): void {
    for (const event of this.m_arrAutoCheckEvents) this.checkEvent(event, ORIGIN, false);
    for (const event of this.m_arrRunningEvents) this.runEvent(event, seconds);
  }

  runEvent(event: VeskEvent, seconds: number): void {
    if (event.getStatus() === ScriptStatus.Go) event.run(this.node.parent, seconds);
    if (event.getStatus() !== ScriptStatus.End) return;
    this.retire(event);
    VeskParser.getInstance()?.checkEventExit(this.node.parent, this, event);
  }

  /** Stops every running event at once and releases all input blocks of this runner. */
  breakAllEvent(): void {
    for (const event of this.m_arrRunningEvents) this.breakEvent(event);
    for (const { release } of this.inputBlocks.splice(0)) release();
  }

  /** Stops one event at once and releases its input blocks. It starts from the top the next time. */
  breakEvent(event: VeskEvent): void {
    this.retire(event);
    event.resetEvent();
    while (this.inputBlocks.some((block) => block.event === event)) this.releaseInputBlock(event);
  }

  private retire(event: VeskEvent): void {
    this.m_arrRunningEvents = this.m_arrRunningEvents.filter((other) => other !== event);
    VeskScript.dropSuspendOf(event);
  }

  // --- input blocks

  /** Keeps the release of an event's input block, so that the block cannot outlive the runner or a broken event. */
  keepInputBlock(event: VeskEvent, release: () => void): void {
    this.inputBlocks.push({ event, release });
  }

  /** Releases the event's latest block, or else the runner's latest. Returns false if there was none. */
  releaseInputBlock(event: VeskEvent): boolean {
    const own = this.inputBlocks.findLastIndex((block) => block.event === event);
    // Without an own block the index is -1, which `splice` takes for the last.
    const [block] = this.inputBlocks.splice(own, 1);
    block?.release();
    return block !== undefined;
  }

  // --- list references

  getListID(index: number): number {
    return this.listItem(index)?.m_iId ?? -1;
  }

  getListString(index: number): string {
    return this.listItem(index)?.m_sContent ?? '';
  }

  private listItem(index: number): VeskListItem | null {
    const fail = (message: string) => {
      assert(false, message);
      return null;
    };
    const reference = this.data.listIndexSets[index];
    if (!reference) return fail('out of range!!');
    const info = this.data.listInfoSets[reference.listInfoIndex];
    if (!info) return fail('list info error!!');
    if (info.listType !== ListType.Common && info.listType !== ListType.Private) return fail('list type is error!!');
    const find = info.listType === ListType.Common ? VeskScript.getCommentList : VeskScript.getPrivateList;
    return find(info.listKey)?.m_arrListItems[reference.listChooseIndex] ?? fail('list info error!!');
  }

  // --- nodes that click triggers find by name

  addTempNode(node: Node, name: string): void {
    node.name = name;
    this.m_mapTempNodes.set(name, node);
  }

  getTempNode(name: string): Node | null {
    return this.m_mapTempNodes.get(name) ?? null;
  }

  /** Destroys the node. Returns false if there was none. */
  removeTempNode(name: string): boolean {
    this.m_mapTempNodes.get(name)?.destroy();
    return this.m_mapTempNodes.delete(name);
  }

  clearTempNode(): void {
    for (const name of this.m_mapTempNodes.keys()) this.removeTempNode(name);
  }
}
