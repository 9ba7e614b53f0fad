import { AssetType, type Bundle, resetOnRestart } from '../engine/index.ts';
import type { VeskEvent } from './VeskEvent.ts';
import { VeskList } from './VeskList.ts';
import type { VeskOrder } from './VeskOrder.ts';
import { type ListData, ScriptAsset, type ScriptData } from './VeskScriptDefine.ts';

/** What all script runners share: the compiled scripts, their lists, the event tags and the suspended orders. */
export class VeskScript {
  /** Persistent flags by number. Once the record is loaded, this is the record's own list. */
  static s_arrEventsTag: number[] = [];
  /** While it is set no runner steps its events. */
  static pause = false;

  private static s_mapCommentLists = new Map<string, VeskList>();
  private static s_mapPrivateLists = new Map<string, VeskList>();
  private static s_dict: Readonly<Record<string, string>> | null = null;
  private static s_mapScriptData = new Map<string, ScriptData>();
  private static s_mapSuspendData = new Map<string, VeskOrder[]>();

  // --- loading

  static async loadJson<Content>(bundle: Bundle, path: string): Promise<Content> {
    try {
      return (await bundle.load(path, AssetType.Json)) as Content;
    } catch (failure) {
      console.error(failure instanceof Error ? failure.message : failure);
      throw failure;
    }
  }

  /** Loads the four script assets one after the other. Rejects at the first that fails. */
  static async loadScriptSystem(bundle: Bundle, prefix = ''): Promise<void> {
    await VeskScript.loadLists(bundle, prefix + ScriptAsset.CommonList, VeskScript.s_mapCommentLists);
    await VeskScript.loadLists(bundle, prefix + ScriptAsset.PrivateList, VeskScript.s_mapPrivateLists);
    VeskScript.s_dict = null;
    VeskScript.s_dict = await VeskScript.loadJson(bundle, prefix + ScriptAsset.Dict);
    for (const script of await VeskScript.loadJson<(ScriptData | null)[]>(bundle, prefix + ScriptAsset.Scripts)) {
      if (script) VeskScript.s_mapScriptData.set(script.scriptName, script);
      else console.error('loadScriptSystem error!');
    }
    console.log('loadScriptSystem complete');
  }

  private static async loadLists(bundle: Bundle, path: string, lists: Map<string, VeskList>): Promise<void> {
    for (const entry of await VeskScript.loadJson<(ListData | null)[]>(bundle, path)) {
      const list = new VeskList().initVeskList(entry);
      lists.set(list.m_sKey, list);
    }
  }

  static getScriptData(name: string): ScriptData | null {
    return VeskScript.s_mapScriptData.get(name) ?? null;
  }

  /** The script dictionary's text for a key, or the key itself. */
  static getDictContent(key: string): string {
    const dictionary = VeskScript.s_dict;
    return dictionary && Object.hasOwn(dictionary, key) ? dictionary[key] : key;
  }

  static getCommentList(key: string): VeskList | null {
    return VeskScript.s_mapCommentLists.get(key) ?? null;
  }

  static getPrivateList(key: string): VeskList | null {
    return VeskScript.s_mapPrivateLists.get(key) ?? null;
  }

  // --- event tags

  static getEventTag(tag: number): number {
    return tag < 0 ? 0 : (VeskScript.s_arrEventsTag[tag] ?? 0);
  }

  /** Changes the record at once but does not save it. */
  static setEventTag(tag: number, value: number): void {
    VeskScript.s_arrEventsTag[tag] = value;
  }

  // --- suspended orders

  /** Makes the order that the event is executing wait under a key until `endSuspend`. */
  static startSuspend(event: VeskEvent | null, key: string, tag = 0): void {
    if (!event || !key) return;
    event.m_pSuspendObject = key;
    event.m_iSuspendTag = tag;
  }

  static addSuspendData(key: string, tag: number, order: VeskOrder): void {
    order.setOrderTag(tag);
    VeskScript.s_mapSuspendData.set(key, [...(VeskScript.s_mapSuspendData.get(key) ?? []), order]);
  }

  /** Releases the orders that wait under a key and tag. Their events go on at their runners' next step. */
  static endSuspend(key: string, tag = 0): void {
    for (const order of VeskScript.take(key, (held) => held.getOrderTag() === tag).reverse()) order.toNext();
  }

  /** Whether an order waits under a key. */
  static isAwaited(key: string): boolean {
    return VeskScript.s_mapSuspendData.has(key);
  }

  /** Forgets the orders that wait under a key without releasing them. */
  static deleteSuspend(key: string): void {
    VeskScript.s_mapSuspendData.delete(key);
  }

  static endAllSuspend(): void {
    for (const key of VeskScript.s_mapSuspendData.keys()) {
      for (const order of VeskScript.take(key, () => true).reverse()) order.toNext();
    }
  }

  /** Drops all suspended orders and resets their events, which would wait forever. Returns false if there were none. */
  static clearAllSuspend(): boolean {
    const orders = [...VeskScript.s_mapSuspendData.values()].flat();
    VeskScript.s_mapSuspendData.clear();
    for (const { event } of orders) event.getScript().breakEvent(event);
    return orders.length > 0;
  }

  /** Forgets the suspended orders of an event that has ended or was broken off. */
  static dropSuspendOf(event: VeskEvent): void {
    for (const key of VeskScript.s_mapSuspendData.keys()) VeskScript.take(key, (held) => held.event === event);
  }

  /** Removes the matching orders of a key from the table and returns them. */
  private static take(key: string, matches: (order: VeskOrder) => boolean): VeskOrder[] {
    const held = VeskScript.s_mapSuspendData.get(key) ?? [];
    const staying = held.filter((order) => !matches(order));
    if (staying.length > 0) VeskScript.s_mapSuspendData.set(key, staying);
    else VeskScript.s_mapSuspendData.delete(key);
    return held.filter(matches);
  }

  static {
    resetOnRestart(this);
  }
}
