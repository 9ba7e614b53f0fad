import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { AssetType, assets, Component, type Node } from '../../engine/index.ts';

/**
 * The place of a feature's button on the heads-up display. It creates the button when it is first shown. The slot's node
 * carries the gates and the button may hide itself, so it shows only when both agree; otherwise the slot has no width.
 */
export class ButtonSlot extends Component {
  /** The name of a prefab in "prefab/ui/cpt/". In a build without it the slot stays empty. */
  prefabName = '';
  /** The node's width while the button shows. */
  width = 0;

  private button: Node | null = null;

  get isFilled(): boolean {
    return this.node.active && this.button?.active === true;
  }

  protected override onEnable(): void {
    const path = AD.Path.PrefabCpt + this.prefabName;
    const exists = assets.bundle(AD.BundleName.Game)?.typeOf(path) === AssetType.Prefab;
    if (exists && this.node.active) this.button ??= VeskAssetManager.getAndCreatePf(path, this.node);
    this.lateUpdate();
  }

  protected override lateUpdate(): void {
    this.node.width = this.isFilled ? this.width : 0;
  }
}
