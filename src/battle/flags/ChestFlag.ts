import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { removeElement } from '../../base/utils/tools/lists.ts';
import {
  instantiate,
  intersects,
  type Node,
  type Point,
  type Prefab,
  type Rect,
  toScreen,
} from '../../engine/index.ts';
import { displayButtons } from '../hud/clearView.ts';
import { FlagType } from '../hud/FlagType.ts';
import { InteractInfo } from '../objects/InteractInfo.ts';
import { OBJECT_LOOKS } from '../objects/looks.ts';
import { game, isBattleRunning } from '../running.ts';
import { arrowBox, FlagShape, keepClear, overlap, overshoots, placeFlag } from './placeFlag.ts';
import { UIFlag } from './UIFlag.ts';

/** Seconds for which the measured places of the display's buttons are used. */
const MEASURE_INTERVAL = 0.5;

/** A layer of the heads-up display with an arrow for each object of its type that is out of view. */
export class ChestFlag extends GameComponent {
  prefab!: Prefab;
  type: FlagType = FlagType.TREASURE_CHEST;
  /** Degrees added to every arrow's rotation. */
  arrowAngle = 0;
  shape: FlagShape = FlagShape.ELLIPSE;
  /** This layer's arrows make way for those of that one. */
  layerBelow: ChestFlag | null = null;

  /** The objects that have announced themselves. */
  readonly chests: Node[] = [];

  /** What the arrows of this layer and of the layers below it cover. */
  private arrows: Rect[] = [];
  private buttons: readonly Rect[] = [];
  /** The buttons of objects near the leader. An arrow that would cover one rests. */
  private panels: readonly Rect[] = [];
  private buttonsAge = MEASURE_INTERVAL;

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.ChestFlag, (target, type, isShown) => {
      if (type !== this.type) return;
      if (isShown) this.addFlag(target);
      else this.removeFlag(target);
    });
  }

  protected override update(seconds: number): void {
    this.buttonsAge += seconds;
    this.updateFlags();
  }

  addFlag(target: Node): void {
    if (!this.chests.includes(target)) this.chests.push(target);
  }

  removeFlag(target: Node): void {
    removeElement(this.chests, target);
  }

  updateFlags(): void {
    if (!isBattleRunning()) return;
    const { node } = this;
    const { viewpoint } = game;
    const { zoom } = game.camera;
    const below = this.layerBelow?.arrows ?? [];
    const places: Point[] = [];
    for (const { x, y, name } of this.chests) {
      const offset = { x: x - viewpoint.x, y: y - viewpoint.y };
      const onEdge = !game.isMaze && placeFlag(offset, node, zoom, this.shape);
      if (!onEdge) continue;
      const place = keepClear(onEdge, [...this.buttonBoxes(), ...below]);
      if (this.panels.some((panel) => intersects(panel, arrowBox(place)))) continue;
      // One arrow stands for all targets of this layer that lie the same way.
      if (overshoots(place, offset, zoom) || places.some((other) => overlap(place, other))) continue;
      const arrow = node.children[places.length] ?? node.addChild(instantiate(this.prefab));
      places.push(place);
      arrow.active = true;
      const flag = arrow.getComponent(UIFlag);
      flag?.moveTo(place);
      flag?.updateRotate(onEdge.direction, this.arrowAngle);
      if (this.type === FlagType.BATTLE) flag?.showTarget(AD.Path.Interact + OBJECT_LOOKS[name].picture);
    }
    for (const spare of node.children.slice(places.length)) spare.active = false;
    this.arrows = [...below, ...places.map(arrowBox)];
  }

  /** Where the visible buttons and the boss's plate are, in this layer's space. */
  private buttonBoxes(): readonly Rect[] {
    if (this.buttonsAge < MEASURE_INTERVAL) return this.buttons;
    this.buttonsAge = 0;
    const display = this.node.parent ?? this.node;
    const buttons = displayButtons(display);
    const panels = game.curMap.node.getComponentsInChildren(InteractInfo).flatMap(({ nOk, nOk2 }) => [nOk, nOk2]);
    [this.buttons, this.panels] = [buttons, panels].map((nodes) =>
      nodes.filter(({ activeInHierarchy }) => activeInHierarchy).map((node) => boxIn(this.node, node)),
    );
    return this.buttons;
  }
}

function boxIn(layer: Node, node: Node): Rect {
  const inLayer = (x: number, y: number) => {
    const seen = toScreen(node, x, y);
    return layer.toLocal(seen.x, seen.y);
  };
  const { x, y, width, height } = node.rect;
  const [from, to] = [inLayer(x, y), inLayer(x + width, y + height)];
  return { ...from, width: to.x - from.x, height: to.y - from.y };
}
