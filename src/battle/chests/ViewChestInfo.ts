import { GMusic } from '../../base/audio/GMusic.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { arrangeNow, EngineEvent, engine, type Layout, type Node, type Point } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { placeBubble } from '../../screens/itemInfo/placeBubble.ts';
import { addResBox } from '../../screens/resources/addResBox.ts';

const ABOVE_SCREENS = 11;
const MOST_COLUMNS = 4;

/** A bubble that shows what a reward chest holds. */
export class ViewChestInfo extends GameScreen {
  m_ndPanel!: Node;
  /** Its place in the prefab tells how far it keeps from the chest. */
  m_lyContent!: Layout;
  m_ndArrow!: Node;

  protected override start(): void {
    // A resize moves the chest away from the bubble.
    engine.events.on(EngineEvent.Resized, () => this.node.destroy(), this);
  }

  protected override onDestroy(): void {
    engine.events.clearTarget(this);
  }

  /** The points are the middles of the chest's lower and upper edge, in the world. */
  initViewChestInfo(below: Point, above: Point, contents: readonly ResInfo[]): void {
    const content = this.m_lyContent.node;
    this.node.zIndex = ABOVE_SCREENS;
    this.m_lyContent.columns = Math.min(contents.length, MOST_COLUMNS);
    for (const reward of contents) {
      const box = addResBox(content, reward);
      if (box) box.canClick = false;
    }
    arrangeNow();
    const gap = Math.abs(content.y);
    const { isAbove, aside } = placeBubble(above, gap, content.size, engine.visibleSize);
    const side = isAbove ? 1 : -1;
    this.m_ndPanel.worldPosition = isAbove ? above : below;
    content.setPosition(aside, side * (gap + content.height / 2));
    this.m_ndArrow.y = side * Math.abs(this.m_ndArrow.y);
    this.m_ndArrow.scaleY = side;
  }

  onClick(): void {
    GMusic.playSE(GD.SoundName.Click);
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChestInfo: ViewChestInfo;
  }
}
