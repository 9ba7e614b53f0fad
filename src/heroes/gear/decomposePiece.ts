import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { GearKind, GearRow } from '../../record/gear/kinds.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { ask } from '../../screens/top/systemDialogs.ts';
import { enhancePrice } from './enhancing.ts';
import { designOf } from './pieces.ts';

/** Asks before something is lost. Title and text are dictionary keys. */
export function askFirst(title: string, text: string, action: () => void): void {
  ask((view) => {
    view.title = DictManager.getString(title);
    view.tips = DictManager.getString(text);
    view.isLoss = true;
    view.confirmFunc = action;
  });
}

/** Turns a piece into materials and calls `done`. It asks first if the piece is enhanced or rare. */
export function decomposePiece(kind: GearKind, piece: Readonly<EquipEntry>, done: () => void): void {
  const row = designOf(kind, piece);
  if (!row) return;
  const uuid = piece[GD.EqpIdx.UUid];
  const action = () => {
    if (takeApart(kind, uuid, row)) done();
  };
  if (GRecord.getEnhanceEqpLvE(kind, uuid) > 0) askFirst('confirm_title_decompose', 'confirm_tips_decompose_e', action);
  else if (row.rare >= GD.Rare.Orange) askFirst('confirm_title_decompose', 'confirm_tips_decompose', action);
  else action();
}

/** Half of what enhancing the piece has cost comes back, rounded up. */
function takeApart(kind: GearKind, uuid: number, row: GearRow): boolean {
  if (GRecord.equipIsEquipped(kind, uuid)) return false;
  return GRecord.savingOnce(() => {
    if (!GRecord.reduceResEquip(kind, uuid)) {
      GViewTop.showToast('not found this uuid equip');
      return false;
    }
    GRecord.countTask(GD.TaskId.Decompose, 1, -1, false);
    const spent = enhancePrice(0, GRecord.getEnhanceEqpLvE(kind, uuid), row.rare);
    const refund = spent.map((price) => ({ ...price, count: Math.ceil(price.count / 2) }));
    GRecord.clearEnhanceEqpLvE(kind, uuid);
    GRecord.grant([...refund, GRecord.materialsOf(kind, row)]);
    return true;
  });
}
