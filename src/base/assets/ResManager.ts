import { Label, type Node, SizeMode, Sprite } from '../../engine/index.ts';
import { DbHelper, type ResourceRow } from '../data/DbHelper.ts';
import { DictManager } from '../data/DictManager.ts';
import { GD } from '../define/GD.ts';
import { ports } from '../ports.ts';
import type { ResInfo } from '../utils/rewardLists.ts';
import { VeskAssetManager } from './VeskAssetManager.ts';

/** What a resource, given by its kind and id, is called and looks like. */
export class ResManager {
  /** The row that describes the resource. */
  static getResDb<Type extends GD.ResType>({ type, id }: { type: Type; id: number }): ResourceRow<Type> | null {
    return DbHelper.getResDb(type, id);
  }

  /** The same, but exclusive weapons have none here. */
  static getResDbByParam<Type extends GD.ResType>(type: Type, id: number): ResourceRow<Type> | null {
    return type === GD.ResType.ExWeapon ? null : DbHelper.getResDb(type, id);
  }

  static getResDataValue<Type extends GD.ResType, Column extends keyof ResourceRow<Type>>(
    _type: Type,
    row: ResourceRow<Type>,
    column: Column,
  ): ResourceRow<Type>[Column] {
    return row[column];
  }

  static getResDataName(_type: GD.ResType, row: { readonly name: string }): string {
    return DictManager.getString(row.name);
  }

  /** The resource's name, empty when there is no such resource. */
  static nameOf({ type, id }: { type: GD.ResType; id: number }): string {
    const row = DbHelper.getResDb(type, id);
    return row ? DictManager.getString(row.name) : '';
  }

  /** The resource's name, "null" when there is no such resource. */
  static getResNameByParam(type: GD.ResType, id: number): string {
    const row = ResManager.getResDbByParam(type, id);
    return row ? DictManager.getString(row.name) : 'null';
  }

  static getResRareColor(rare: number): number {
    return GD.RARE_COLORS[rare] ?? GD.Color.WhiteChar;
  }

  /**
   * Shows the items among the costs in the container, each as an icon and a count that is red when the player has less.
   * Children that it holds already are used first, and hidden when there are too many.
   */
  static setCostList(container: Node, costs: readonly ResInfo[], iconSize: number, fontSize: number): void {
    let used = 0;
    const next = (add: (container: Node) => Node): Node => {
      const node = container.children[used++] ?? add(container);
      node.active = true;
      return node;
    };
    for (const { type, id, count } of costs) {
      if (type !== GD.ResType.Item) continue;
      const icon = next((parent) => VeskAssetManager.addSprite(parent).node);
      const sprite = icon.getComponent(Sprite);
      if (sprite) {
        sprite.sizeMode = SizeMode.Custom;
        VeskAssetManager.setResItemIcon(sprite, id);
      }
      icon.setSize(iconSize, iconSize);

      const label = next(addCount).getComponent(Label);
      if (!label) continue;
      label.text = String(count);
      label.size = fontSize;
      label.lineHeight = fontSize;
      label.color = ports.GRecord.checkResItem(id, count) ? GD.Color.WhiteChar : GD.Color.RedChar;
    }
    for (const child of container.children.slice(used)) child.active = false;
  }
}

function addCount(container: Node): Node {
  const label = VeskAssetManager.addLabel(container);
  label.font = VeskAssetManager.getFont(GD.Font.Number) ?? null;
  return label.node;
}
