import type { Component, Node } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import type { List } from '../../screens/lists/List.tsx';

const SCROLL_SECONDS = 0.3;
/** Reached levels that stay in view above the next one. */
const ROWS_ABOVE = 2;

/** Base class of screens with a list of levels that the player climbs. */
export abstract class LevelListScreen<Row extends Component> extends GameScreen {
  list!: List<Row>;
  reachedLine!: Node;
  /** How many rows were reached when the list last scrolled there; -1 lets it scroll there again. */
  protected reached = -1;

  /**
   * Draws the line below the reached rows. If it has moved, the list scrolls there, and input is held while the rows move.
   */
  protected showReached(reached: number, total: number, rowPitch: number): void {
    const { list, reachedLine } = this;
    reachedLine.parent = list.content;
    reachedLine.active = reached > 0 && reached < total;
    reachedLine.y = -rowPitch * reached;
    if (reached === this.reached) return;
    this.reached = reached;
    const release = this.holdInput();
    list.scrollTo(Math.max(0, reached - ROWS_ABOVE), SCROLL_SECONDS);
    this.scheduleOnce(release, SCROLL_SECONDS);
  }
}
