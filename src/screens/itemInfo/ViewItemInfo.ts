import { GD } from '../../base/define/GD.ts';
import {
  arrangeNow,
  EngineEvent,
  engine,
  input,
  type Node,
  type Point,
  type RichText,
  type Touch,
  TouchPhase,
} from '../../engine/index.ts';
import { GameScreen } from '../GameScreen.ts';
import { placeBubble } from './placeBubble.ts';
import type { TouchSpark } from './TouchSpark.ts';

/** The tooltip bubble of items, which the next touch hides. It exists for the whole game. */
export class ViewItemInfo extends GameScreen {
  m_ndPanel!: Node;
  /** The bubble. Its y in the prefab is its distance from the target. */
  m_ndContent!: Node;
  m_ndArrow!: Node;
  m_rtName!: RichText;
  m_rtDesc!: RichText;
  m_pgEffect!: TouchSpark;

  protected override start(): void {
    this.subscribe(GD.OnMessage.ShowResInfo, this.initViewResInfo);
    this.initTouch();
    // A resize moves the target away from the bubble.
    engine.events.on(EngineEvent.Resized, this.hide, this);
  }

  protected override onDestroy(): void {
    input().events.clearTarget(this);
    engine.events.clearTarget(this);
  }

  /** Listens to every touch without consuming it. */
  initTouch(): void {
    input().events.on(TouchPhase.Start, this.onTouchStart, this);
  }

  onTouchStart(touch: Touch): void {
    this.hide();
    this.m_pgEffect.node.position = touch.pointIn(this.node);
    this.m_pgEffect.stop();
    this.m_pgEffect.startRun();
  }

  private hide(): void {
    this.m_ndPanel.active = false;
  }

  /** Shows the bubble at a target. `above` and `below` are the world centres of the target's top and bottom edge. */
  initViewResInfo(above: Point, below: Point, name: string, text: string, color: number = GD.Color.WhiteChar): void {
    const { m_ndPanel: panel, m_ndContent: content, m_ndArrow: arrow } = this;
    panel.active = true;
    this.m_rtName.text = name;
    this.m_rtDesc.text = text;
    this.m_rtDesc.color = color;
    arrangeNow(); // its size depends on the texts
    const gap = Math.abs(content.y);
    const { isAbove, aside } = placeBubble(above, gap, content.size, engine.visibleSize);
    const side = isAbove ? 1 : -1;
    panel.position = isAbove ? above : below;
    content.anchorY = isAbove ? 0 : 1;
    content.setPosition(aside, side * gap);
    arrow.y = side * Math.abs(arrow.y);
    arrow.scaleY = side;
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewItemInfo: ViewItemInfo;
  }
}
