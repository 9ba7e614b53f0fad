import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isOpenWeapon } from '../../record/pub/pools.ts';
import { OfferSlot } from './OfferSlot.ts';

function progressOf(weapon: number) {
  const entry = GRecord.getExWeaponInfo(weapon);
  const [level, pieces] = [entry[GD.ExWeaponInfo.Lv], entry[GD.ExWeaponInfo.Chip]];
  const needed = DBManager.getExclusiveWeaponUpgrade(level)?.wChip;
  return { isNew: level === 0 && pieces === 0, level, pieces, needed };
}

/** An offer of the weapon pub: pieces of an exclusive weapon, or items that improve one. */
export class CptPubWeapon extends OfferSlot {
  icon!: Sprite;
  offerName!: Label;

  initCptPubWeapon(index: number): void {
    this.place(index);
  }

  refresh(): void {
    const offer = GRecord.getPubWeapon(this.index);
    const [kind, id, count, rarity] = offer;
    const isWeapon = kind === GD.ResType.ExWeapon;
    const row =
      isOpenWeapon(offer) && (isWeapon ? DBManager.getExclusiveWeaponData(id) : DBManager.getCurrencyData(id));
    this.content.opacity = row ? 255 : 0;
    if (!row) return;
    VeskAssetManager.setIcon(this.icon, row.icon);
    this.offerName.text = DictManager.getString(row.name);
    this.showOffer(rarity, count * GRecord.getPubWTimes(), isWeapon ? progressOf(id) : null);
  }
}
