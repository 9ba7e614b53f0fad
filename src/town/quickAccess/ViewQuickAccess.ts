import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/index.ts';
import type { CptQuickAccess } from './CptQuickAccess.ts';

/** Shortcuts to the town's buildings and to the worlds. */
export class ViewQuickAccess extends GameScreen {
  protected override readonly view = GD.View.ViewQuickAccess;

  cptParent!: Node;
  entryPart!: Part<CptQuickAccess>;

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.DayChange, this.showEntries);
    this.showEntries();
  }

  private showEntries(): void {
    showParts(this.entryPart, this.cptParent, rowsOf('QuickAccessData'), (entry, row) => entry.setCpt(row, this.node));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewQuickAccess: ViewQuickAccess;
  }
}
