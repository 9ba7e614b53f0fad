import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Node, Point } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { ViewLayers } from './ViewLayers.ts';
import { ViewToasts } from './ViewToasts.ts';

interface Described {
  readonly name: string;
  readonly desc: string;
}

// --- missing resources

/** Shows that an item is lacking, and its sources if it has an exchange rate. */
export function itemNotEnough(item: number, _count = 0, toast = true, supply = true): void {
  const row = DBManager.getCurrencyData(item);
  if (!row) return;
  if (toast) toastWithName('toast_res_not_enough', row);
  if (supply && row.rate > 0) openSupply(GD.ResType.Item, item);
}

/** Shows that pieces of a hero are lacking, and their sources. */
export function heroPartNotEnough(hero: number): void {
  ViewToasts.showDictToast('toast_hero_exp_not_enough');
  openSupply(GD.ResType.Hero, hero);
}

/** Shows that an item's daily limit is reached. */
export function itemGetLimit(item: number): void {
  const row = DBManager.getCurrencyData(item);
  if (row) toastWithName('toast_item_get_limit', row);
}

function toastWithName(key: string, { name }: Described): void {
  ViewToasts.showToast(DictManager.getFormatString(key, DictManager.getString(name)));
}

function openSupply(type: GD.ResType, id: number): void {
  ViewLayers.loadView(AD.CptName.ViewResSupply, null, (view) => view.initViewResSupply(type, id));
}

// --- tooltips

/** The world centres of a node's top and bottom edge. */
function edgesOf(node: Node): { above: Point; below: Point } {
  const { x, y, width, height } = node.rect;
  return { above: node.toWorld(x + width / 2, y + height), below: node.toWorld(x + width / 2, y) };
}

/** Shows a tooltip above a node, or below it if it does not fit. */
export function showViewInfo(node: Node, title: string, text: string, color: number = GD.Color.WhiteChar): void {
  const { above, below } = edgesOf(node);
  GConfig.emitEvent(GD.OnMessage.ShowResInfo, above, below, title, text, color);
}

const texts = (...keys: string[]): string => keys.map((key) => DictManager.getString(key)).join('\n');

export function showViewItemInfo(node: Node, { name, desc }: Described): void {
  showViewInfo(node, texts(name), texts(desc));
}

export function showViewItemInfoHero(node: Node, hero: Described & { desc2: string; desc3: string }): void {
  showViewInfo(node, texts(hero.name), texts(hero.desc, hero.desc2, hero.desc3));
}

/** The tooltip of a timed item, with its remaining time. */
export function showViewTimeItemInfo(node: Node, { id, name, desc }: Described & { id: number }): void {
  const left = GRecord.getLastTimeString(ServerTool.timestamp, GRecord.getResTime(id));
  showViewInfo(node, texts(name), `${texts(desc)}\n${left}`);
}

/** Shows what is in a chest. */
export function showViewChestInfo(node: Node, contents: readonly ResInfo[]): void {
  const { above, below } = edgesOf(node);
  ViewLayers.loadView(AD.CptName.ViewChestInfo, null, (view) => view.initViewChestInfo(below, above, contents));
}
