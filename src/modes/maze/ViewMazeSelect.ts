import { GD } from '../../base/define/GD.ts';
import { ScrollView } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import type { List } from '../../screens/lists/List.tsx';
import { VeskScript } from '../../scripts/VeskScript.ts';
import type { CptMazeBox } from './CptMazeBox.ts';
import { heldMazes } from './mapItems.ts';

/** The lesson that points at the first row. Until it has run, the list does not scroll. */
const LESSON_TAG = 28;

/** The list of the map items that the player holds. */
export class ViewMazeSelect extends GameScreen {
  protected override readonly view = GD.View.ViewMazeSelect;

  list!: List<CptMazeBox>;

  onPick: (mazeId: number) => void = () => {};

  protected override start(): void {
    const scroll = this.list.getComponent(ScrollView);
    if (scroll) scroll.vertical = VeskScript.getEventTag(LESSON_TAG) > 0;
    this.list.show(heldMazes(), (row, { id }) => {
      row.initMazeBox(id, GRecord.getResMapCount(id));
      row.onPick = () => {
        this.node.destroy();
        this.onPick(id);
      };
    });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMazeSelect: ViewMazeSelect;
  }
}
