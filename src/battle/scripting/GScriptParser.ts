import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { type Node, type Point, resetOnRestart } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import type { CptVeskScript } from '../../scripts/CptVeskScript.ts';
import type { VeskEvent } from '../../scripts/VeskEvent.ts';
import type { VeskOrder } from '../../scripts/VeskOrder.ts';
import { VeskParser } from '../../scripts/VeskParser.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { game, heroMgr } from '../running.ts';
import { enemyOf, heroOf } from './actors.ts';
import { battleOrders } from './battleOrders.ts';
import { writeEventTag } from './eventTags.ts';
import { type GameOrderName, ORDER_PARAMETERS, OrderSet } from './GOrderSet.ts';
import { DefIntAryKey, DefIntKey, DefStringKey } from './GScriptDefine.ts';
import { GScriptVar } from './GScriptVar.ts';
import type { OrderHandlers } from './orderHandlers.ts';
import { screenOrders } from './screenOrders.ts';
import { systemOrders } from './systemOrders.ts';

const HANDLERS: OrderHandlers = { ...systemOrders, ...screenOrders, ...battleOrders };

const READ_ONLY: Partial<Record<DefIntKey, (event: VeskEvent) => number | boolean | undefined>> = {
  [DefIntKey.CurView]: () => GConfig.curView,
  [DefIntKey.CurScene]: () => GConfig.curScene,
  [DefIntKey.HeroSkillIdx]: (event) => heroOf(event)?.curSkIdx,
  [DefIntKey.EnemySkillIdx]: (event) => enemyOf(event)?.curSkIdx,
  [DefIntKey.TopTal]: () => GRecord.getCurTopTal(),
  [DefIntKey.BomTal]: () => GRecord.getCurBomTal(),
  [DefIntKey.HasGift]: () => GRecord.getCurGiftDate() !== null,
  [DefIntKey.PlayerLv]: () => GRecord.getUserLv(),
  [DefIntKey.IsIap]: () => ChannelConfig.isIap,
  [DefIntKey.HidePayInfo]: () => ChannelConfig.hidePayInfo,
  [DefIntKey.IsTown]: () => game?.isTown,
  [DefIntKey.CurMap]: () => game?.mapId,
  [DefIntKey.IsWalking]: () => heroMgr?.isMove,
  [DefIntKey.IsAlone]: () => heroMgr?.allHeros.length === 1,
  [DefIntKey.LeafSlot]: findLeafSlot,
};

/** The first slot of the tree that the player has a leaf for; 0 without any. */
function findLeafSlot(): number {
  const slot = GRecord.getAllTreeEquip().findIndex((_, index) => EquipManager.getAllTreeEquipByType(index).length > 0);
  return Math.max(slot, 0);
}

/** Whether the bag holds a new weapon that the hero can wear. */
function hasNewWeapon(hero: number): boolean {
  const level = GRecord.getHeroLv(hero);
  return EquipManager.getAllEquipByHero(hero, 0).some(
    ([uuid, id]) => GRecord.isEquipRed(uuid) && (DBManager.getEquipData(id)?.level ?? 0) <= level,
  );
}

function readParameter(order: VeskOrder, kind: string): string | number | boolean {
  switch (kind) {
    case 's':
      return order.getNextOrderString();
    case 'f':
      return order.getNextOrderFloat();
    case 'b':
      return order.getNextOrderBool();
    case 'l':
      return order.getNextOrderListID();
    default:
      return order.getNextOrderInt();
  }
}

/** The game's side of the script interpreter: its variables, its triggers and its orders. */
export class GScriptParser extends VeskParser {
  private static s_instance: GScriptParser | null = null;

  /** The script variables "choice" and "random". All scripts share them. */
  m_iChoiceIndex = 0;
  m_iRandomValue = 0;

  private readonly orderNames = new Map<number, GameOrderName>();

  static get instance(): GScriptParser {
    GScriptParser.s_instance ??= new GScriptParser();
    return GScriptParser.s_instance;
  }

  /** Call it once before the first script runs. */
  initGMCScriptParser(): void {
    for (const name of Object.keys(OrderSet) as GameOrderName[]) this.orderNames.set(OrderSet[name], name);
  }

  // --- variables

  defineInt(event: VeskEvent, name: string, value: number, set: boolean): number {
    const key = GScriptVar.getDefIntKey(name);
    const field = key === DefIntKey.Choice ? 'm_iChoiceIndex' : key === DefIntKey.Random ? 'm_iRandomValue' : null;
    if (!field) return Number(READ_ONLY[key]?.(event) ?? 0);
    if (set) this[field] = value;
    return this[field];
  }

  defineString(name: string): string {
    return GScriptVar.getDefStringKey(name) === DefStringKey.UserName ? 'Keeper' : '';
  }

  defineIntArray(name: string, key: number, value: number, set: boolean): number {
    switch (GScriptVar.getDefIntArrayKey(name)) {
      case DefIntAryKey.Event:
        if (set) writeEventTag(key, value);
        return VeskScript.getEventTag(key);
      case DefIntAryKey.Fun:
        return Number(Object.values(GD.FuncId).some((func) => func === key && GRecord.funcIsUnlock(func)));
      case DefIntAryKey.NewWeapon:
        return Number(hasNewWeapon(key));
      case DefIntAryKey.Open:
        return GRecord.isIaOpen(key);
      default:
        return 0;
    }
  }

  // --- triggers

  /** The hook node for its own name or none, otherwise a temporary node of the runner. */
  getNodeByName(hookNode: Node | null, runner: CptVeskScript, name: string): Node | null {
    return JSTools.isNullStr(name) || name === hookNode?.name ? hookNode : runner.getTempNode(name);
  }

  checkTriggerClick(
    hookNode: Node | null,
    runner: CptVeskScript,
    _event: VeskEvent,
    position: Point,
    nodeName: string,
  ): boolean {
    const target = this.getNodeByName(hookNode, runner, nodeName);
    if (!target?.active) return false;
    const { x, y } = target.toLocal(position.x, position.y);
    const { rect } = target;
    return x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;
  }

  /** The game has neither switches nor polled areas; map triggers call their events by name. */
  checkTriggerCustom(): boolean {
    return false;
  }

  checkTriggerArea(): boolean {
    return false;
  }

  /** Every event can start again; those that must not guard themselves with an event tag. */
  checkEventExit(_hookNode: Node | null, _runner: CptVeskScript, event: VeskEvent): void {
    event.resetEvent();
  }

  // --- orders

  parseOrder(_hookNode: Node | null, _runner: CptVeskScript, event: VeskEvent, order: VeskOrder): void {
    const name = this.orderNames.get(order.getCommand());
    if (!name) return;
    order.resetOrderIndex();
    const values: unknown[] = [{ event, order, variables: this }];
    for (const kind of ORDER_PARAMETERS[name]) values.push(readParameter(order, kind));
    // The handler's type is derived from the same table that the values were read by.
    Reflect.apply(HANDLERS[name], undefined, values);
  }

  static {
    resetOnRestart(this);
  }
}
