import { type Engine, EngineEvent, engine, type System } from '../core/Engine.ts';
import { type Edges, identity, type Matrix } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { pageText } from '../platform/pageTexts.ts';
import { DrawList, DrawnList } from './DrawList.ts';
import { fitScreen, type ScreenFit } from './fitScreen.ts';
import { Motion } from './Motion.ts';
import { PageEviction } from './PageEviction.ts';
import { contextOf, Painter } from './Painter.ts';
import { RenderComponent } from './RenderComponent.ts';
import type { Texture } from './Texture.ts';

/** More pixels than this for each unit cost a phone more than its player can see. */
const MOST_PIXELS = 1.5;

/** What surrounds the game where the window has another shape, and lies behind a scene that leaves holes. */
const WELL = 0x1e1433;

/** A lost picture comes back by itself, as a rule at once; after so many frames the player is told. */
const PATIENCE = 300;

/**
 * Draws the running scene on the platform's canvas and fits it into the window, whatever that becomes. A frame that
 * looks like the one before is not drawn.
 */
export class Screen implements System {
  /** Pixels for each unit. */
  density = 1;

  /** @internal Pictures that exist only on the graphics device. */
  readonly snapshots = new Set<{ draw(): void }>();

  private readonly window: Window;
  private readonly gl: WebGLRenderingContext;
  private painter: Painter;
  private readonly list: DrawList;
  private readonly drawn = new DrawnList();
  private readonly motion = new Motion();
  /** From the scene to the canvas, whose y grows downward. */
  private toPixels = identity();
  private readonly observer: ResizeObserver;
  private readonly probe: HTMLElement;
  private ratio = 0;
  private framesLost = 0;
  /** Takes away what the player was told about it. */
  private takeBack = () => {};
  /** Whether the canvas has to be drawn again even if the scene has not changed. */
  private outdated = true;

  /** Throws if the browser cannot draw. */
  constructor(
    private readonly engine: Engine,
    private readonly canvas: HTMLCanvasElement,
  ) {
    this.gl = contextOf(canvas);
    this.painter = new Painter(this.gl, WELL);
    this.list = new DrawList(this.painter.slots);
    const { ownerDocument } = canvas;
    this.window = ownerDocument.defaultView as Window;
    this.probe = ownerDocument.createElement('div');
    this.probe.style.cssText =
      'position:fixed;visibility:hidden;padding:env(safe-area-inset-top) env(safe-area-inset-right) ' +
      'env(safe-area-inset-bottom) env(safe-area-inset-left)';
    this.room.append(this.probe);
    this.observer = new ResizeObserver(() => {
      this.ratio = 0;
    });
    this.observer.observe(this.room);
    this.observer.observe(this.probe, { box: 'border-box' }); // some devices tell their insets late
    canvas.addEventListener('webglcontextlost', this.onLost);
    canvas.addEventListener('webglcontextrestored', this.onRestored);
    // Not every browser keeps the picture of a page that lay in the background.
    engine.events.on(EngineEvent.Shown, () => {
      this.outdated = true;
    });
    engine.motion = this.motion;
    this.measure();
    // A canvas that nothing was drawn on is black, and the first scene may still be downloading.
    this.painter.paint(this.list);
  }

  step(): void {
    if (this.ratio !== this.window.devicePixelRatio) this.measure();
  }

  draw(): void {
    const { list, painter, engine } = this;
    if (painter.isLost) {
      const { language, page } = engine.platform;
      if (++this.framesLost !== PATIENCE) return;
      this.takeBack = page.showEnd(pageText('pictureLost', language), pageText('again', language));
      return;
    }
    this.motion.at(engine.share, () => list.fill(engine.scene, this.toPixels));
    if (this.drawn.update(list) || this.outdated) painter.paint(list);
    this.outdated = false;
  }

  /** @internal Draws a part of the scene on a texture. */
  drawOn(target: Texture, node: Node, toTexture: Matrix): void {
    this.list.fill(node, toTexture);
    this.painter.paintOn(target, this.list);
  }

  stop(): void {
    this.observer.disconnect();
    this.canvas.removeEventListener('webglcontextlost', this.onLost);
    this.canvas.removeEventListener('webglcontextrestored', this.onRestored);
    this.probe.remove();
    this.painter.isLost = true;
    if (screen === this) screen = null;
  }

  private readonly onLost = (event: Event) => {
    event.preventDefault(); // or the browser would not give the context back
    this.painter.isLost = true;
    this.engine.isFrozen = true;
  };

  private readonly onRestored = () => {
    this.painter = new Painter(this.gl, WELL);
    for (const snapshot of this.snapshots) snapshot.draw();
    this.framesLost = 0;
    this.outdated = true;
    this.takeBack();
    this.engine.isFrozen = false;
    this.engine.events.emit(EngineEvent.Shown);
  };

  private get room(): HTMLElement {
    return this.canvas.parentElement as HTMLElement;
  }

  private measure(): void {
    const { canvas, room, engine } = this;
    this.ratio = this.window.devicePixelRatio;
    const fit = fitScreen({ width: room.clientWidth || 1, height: room.clientHeight || 1 });
    const { x, y, width, height, visible } = fit;
    const density = Math.min((width / visible.width) * this.ratio, MOST_PIXELS);
    if (density !== this.density) {
      // Texts and fine edges are painted for the pixels there are.
      this.density = density;
      for (const { picture } of engine.scene.getComponentsInChildren(RenderComponent)) picture.change();
    }
    canvas.style.cssText = `position:absolute;left:${x}px;top:${y}px;width:${width}px;height:${height}px`;
    canvas.width = Math.round(visible.width * density);
    canvas.height = Math.round(visible.height * density);
    this.painter.aimAtCanvas();
    const [a, d] = [canvas.width / visible.width, -canvas.height / visible.height];
    this.toPixels = { a, b: 0, c: 0, d, tx: 0, ty: canvas.height };
    this.outdated = true;
    engine.visibleSize = visible;
    engine.safeArea = this.coveredEdges(fit);
  }

  /** What of the device's own insets lies inside the canvas, in units. */
  private coveredEdges({ x, y, width, height, visible }: ScreenFit): Edges {
    const { room } = this;
    const style = this.window.getComputedStyle(this.probe);
    const covered = (inset: string, gap: number) =>
      Math.max(0, (Number.parseFloat(inset) || 0) - gap) * (visible.width / width);
    return {
      top: covered(style.paddingTop, y),
      right: covered(style.paddingRight, room.clientWidth - x - width),
      bottom: covered(style.paddingBottom, room.clientHeight - y - height),
      left: covered(style.paddingLeft, x),
    };
  }
}

/** The screen that the game is drawn on; null where there is none. */
export let screen: Screen | null = null;

/**
 * Starts drawing on the platform's canvas; without one the game runs unseen. Answers false, after telling the player,
 * when the browser cannot draw.
 */
export async function openScreen(): Promise<boolean> {
  const { canvas, language, page } = engine.platform;
  if (!canvas) return true;
  try {
    screen = new Screen(engine, canvas);
  } catch (error) {
    console.error(error);
    page.showEnd(pageText('cannotDraw', language), pageText('again', language));
    return false;
  }
  engine.addSystem(screen);
  engine.addSystem(new PageEviction(engine));
  return true;
}
