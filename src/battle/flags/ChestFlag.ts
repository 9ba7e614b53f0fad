import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { removeElement } from '../../base/utils/tools/lists.ts';
import { instantiate, type Node, type Prefab } from '../../engine/index.ts';
import { FlagType } from '../hud/FlagType.ts';
import { game, heroMgr, isBattleRunning } from '../running.ts';
import { FlagShape, placeFlag } from './placeFlag.ts';
import { UIFlag } from './UIFlag.ts';

/** A layer of the heads-up display with an arrow for each object of its type that is out of view. */
export class ChestFlag extends GameComponent {
  prefab!: Prefab;
  type: FlagType = FlagType.TREASURE_CHEST;
  /** Degrees added to every arrow's rotation. */
  arrowAngle = 0;
  shape: FlagShape = FlagShape.ELLIPSE;

  /** The objects that have announced themselves. */
  readonly chests: Node[] = [];

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.ChestFlag, (target, type, isShown) => {
      if (type !== this.type) return;
      if (isShown) this.addFlag(target);
      else this.removeFlag(target);
    });
  }

  protected override update(): void {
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
    const leader = heroMgr.node;
    let used = 0;
    for (const { x, y } of game.isMaze ? [] : this.chests) {
      const place = placeFlag({ x: x - leader.x, y: y - leader.y }, node, game.camera.zoom, this.shape);
      if (!place) continue;
      const arrow = node.children[used++] ?? node.addChild(instantiate(this.prefab));
      arrow.active = true;
      arrow.setPosition(place.x, place.y);
      arrow.getComponent(UIFlag)?.updateRotate(place.direction, this.arrowAngle);
    }
    for (const spare of node.children.slice(used)) spare.active = false;
  }
}
