import { ResManager } from '../../base/assets/ResManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { GViewTop } from '../GViewTop.ts';

const { EqpIdx, ResType, ViewEquipType } = GD;

/** Shows the information on a resource, in a bubble at the node or on its own screen. `piece` is an owned piece. */
export function showResource(node: Node, type: GD.ResType, id: number, piece: EquipEntry | null): void {
  switch (type) {
    case ResType.Item:
      showItem(node, id);
      break;
    case ResType.Hero: {
      const hero = DBManager.getHeroData(id);
      if (hero) GViewTop.showViewItemInfoHero(node, hero);
      break;
    }
    case ResType.Map:
    case ResType.Card: {
      const row = ResManager.getResDbByParam(type, id);
      if (row) GViewTop.showViewItemInfo(node, row);
      break;
    }
    case ResType.TimeItem: {
      const row = DBManager.getTimeItemData(id);
      if (row) GViewTop.showViewTimeItemInfo(node, row);
      break;
    }
    case ResType.Equip:
    case ResType.TreeEquip:
    case ResType.RemainsEquip:
      GViewTop.loadView(AD.CptName.ViewEquipList, null, (view) => {
        if (!piece) view.initViewEquipInfo(type, ViewEquipType.UD, -1, id);
        else view.initViewEquipInfo(type, ViewEquipType.Show, piece[EqpIdx.UUid], id, piece.slice(EqpIdx.Prop));
      });
  }
}

/** A choice box shows its choices. */
function showItem(node: Node, id: number): void {
  const row = DBManager.getCurrencyData(id);
  if (!row) return;
  if (row.gift.length > 0) {
    GViewTop.loadView(AD.CptName.ViewOptionalGift, null, (view) => view.initViewOptionalGift(row, false));
  } else if (row.field.length > 0) {
    GViewTop.loadView(AD.CptName.ViewDailyOptional, null, (view) => view.initView(id, row.field, false));
  } else {
    GViewTop.showViewItemInfo(node, row);
  }
}
