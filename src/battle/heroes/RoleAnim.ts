import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Animation, Component, Skeleton, Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';

/** Sits on every hero model: plays its clips and shows the weapon in its hand, in fights and on screens alike. */
export class RoleAnim extends Component {
  /** The picture of what the hero holds while the gear has no picture of its own. */
  ownWeapon = '';

  anim: Animation | null = null;
  spine: Skeleton | null = null;

  protected override onLoad(): void {
    this.initAnim();
  }

  initAnim(): void {
    this.anim = this.node.getComponentInChildren(Animation);
    this.spine = this.node.getComponentInChildren(Skeleton);
  }

  play(clip: string, loop = false): void {
    // A model may be dressed before it is first shown.
    if (!this.anim && !this.spine) this.initAnim();
    this.anim?.play(clip, loop);
    this.spine?.setAnimation(clip, loop);
  }

  /** Shows the weapon of an `EquipData` row, or the hero's exclusive weapon while its look is switched on. */
  initWeapon(equipId: number, heroId: number): void {
    const sprite = this.node.find('weapon')?.getComponentInChildren(Sprite);
    if (!sprite) return;
    const hasSkin = GRecord.getExWeaponInfo(heroId)[GD.ExWeaponInfo.Skin] > 0;
    const row = (hasSkin && DBManager.getExclusiveWeaponData(heroId)) || DBManager.getEquipData(equipId);
    sprite.node.active = true;
    VeskAssetManager.setHeroEquip(sprite, row && row.weapon !== 'null' ? row.weapon : this.ownWeapon);
  }
}
