import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import type { QuickAccessData } from '../../base/tables/town.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { QUIET, WHITE } from '../../screens/kit/style.ts';
import { followShortcut, isShortcutDue, isShortcutOpen } from './shortcuts.ts';

/** One shortcut to a building or a world. */
export class CptQuickAccess extends Component {
  iconSp!: Sprite;
  shadeNode!: Node;
  nameLb!: Label;
  redDotNode!: Node;

  private data: QuickAccessData | null = null;
  private isLocked = true;
  private viewQuickAccessNode: Node | null = null;

  setCpt(row: QuickAccessData, panel: Node): void {
    this.data = row;
    this.viewQuickAccessNode = panel;
    this.isLocked = !isShortcutOpen(row);
    this.node.name = `shortcut${row.id}`;
    VeskAssetManager.setIcon(this.iconSp, row.icon);
    this.iconSp.grey = this.isLocked;
    this.shadeNode.active = this.isLocked;
    this.nameLb.text = DictManager.getString(row.nameKey);
    this.nameLb.color = this.isLocked ? QUIET : WHITE;
    this.redDotNode.active = !this.isLocked && isShortcutDue(row);
  }

  onClickBtn(): void {
    if (this.isLocked || !this.data) {
      GViewTop.showDictToast('toast_not_build');
      return;
    }
    followShortcut(this.data);
    this.viewQuickAccessNode?.destroy();
  }
}
