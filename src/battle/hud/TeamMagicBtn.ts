/*
 * Ties the button to the stock of an item and to a cooldown. The magic is looked up by the
 * record's magic level and the slot whenever it is needed, and may be missing. A successful click
 * takes one item, casts, and sets curCD, which update then counts down while it redraws the mask
 * and the number.
 */
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { type Node, type NumberLabel, type Sprite, tween } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { game } from '../running.ts';

const FLASH_SECONDS = 0.3;
const EMPTY_OPACITY = 120;

/** Casts one of the three team magics, which uses up an item and starts a cooldown. */
export class TeamMagicBtn extends CptButton {
  protected override readonly isFinal = true;

  /** The slot: 0, 1 or 2. */
  id = 0;
  icon!: Sprite;
  /** The shaded sector that shrinks while the magic cools down. */
  mask!: Sprite;
  flash!: Node;
  countLabel!: NumberLabel;
  cooldownLabel!: NumberLabel;

  /**
   * Seconds left; at 0 the magic is ready.
   */
  curCD = 0;
  maxCD = 1;

  private get magic() {
    const magicId = DBManager.getBuildingMagicData(GRecord.getMagicLv())?.ids[this.id];
    return magicId === undefined ? null : DBManager.getTeamMagic(magicId);
  }

  protected override start(): void {
    this.updateMagic();
    if (this.magic) VeskAssetManager.setResItemIcon(this.icon, this.magic.cId);
    this.subscribe(GD.OnMessage.RefreshItem, this.updateMagic);
  }

  updateMagic(): void {
    const { magic } = this;
    if (!magic) return;
    const count = GRecord.getResItemCount(magic.cId);
    this.maxCD = magic.cd;
    this.countLabel.text = `×${count}`;
    this.icon.node.opacity = count > 0 ? 255 : EMPTY_OPACITY;
  }

  protected override update(seconds: number): void {
    // Frames after the end of the cooldown stop here, so the flash starts just once.
    if (this.curCD <= 0 || game.isPause) return;
    this.curCD = Math.max(this.curCD - seconds, 0);
    // With 3 of 12 seconds left the range is -0.25.
    this.mask.fillRange = -this.curCD / this.maxCD;
    this.cooldownLabel.text = this.curCD > 0 ? String(Math.ceil(this.curCD)) : '';
    if (this.curCD > 0) return;
    this.flash.opacity = 255;
    tween(this.flash).to(FLASH_SECONDS, { opacity: 0 }).start();
  }

  override onClick(): void {
    const { magic } = this;
    if (game.isTown && !game.isMaze) {
      GViewTop.showDictToast('toast_magic_fail');
      return;
    }
    if (this.curCD > 0 || !magic) return;
    // If the item can't be taken, nothing is cast and no cooldown starts.
    const isUsed = GRecord.savingOnce(() => {
      if (!GRecord.reduceResItem(magic.cId, 1, false, false)) return false;
      game.useTeamMagic(magic.id);
      return true;
    });
    if (!isUsed) return;
    // Refreshes maxCD too, from which the cooldown then starts.
    this.updateMagic();
    this.curCD = this.maxCD;
  }
}
