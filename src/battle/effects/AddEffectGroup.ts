import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { warn } from '../../base/utils/log.ts';
import { Component, type Node } from '../../engine/index.ts';
import { visualRandomInt } from '../particles/visualRandom.ts';

const FIRST_TICK = 0.05;

/** Fires groups of effects in turn: each group is an effect name and a node whose children mark its places. */
export class AddEffectGroup extends Component {
  arrName: readonly string[] = [];
  arrNode: readonly Node[] = [];
  /** Seconds between two groups. */
  interval = 0;
  /** Passes over all groups. */
  repeatMax = 1;
  /** The side of the square in which each effect is displaced at random. */
  rndArea = 0;
  rndAngleMin = 0;
  rndAngleMax = 0;

  private eftIdx = 0;

  protected override onEnable(): void {
    if (this.arrName.length !== this.arrNode.length) {
      warn('AddEffectGroup init error ! ');
      return;
    }
    const ticks = this.arrNode.length * this.repeatMax;
    this.eftIdx = 0;
    this.unscheduleAll();
    if (ticks > 0) this.schedule(() => this.fireGroup(), this.interval, ticks, FIRST_TICK);
  }

  private fireGroup(): void {
    const { eftIdx, rndArea } = this;
    for (const place of this.arrNode[eftIdx].children) {
      const inWorld = place.worldPosition;
      const position = this.node.parent?.toLocal(inWorld.x, inWorld.y) ?? inWorld;
      position.x += visualRandomInt(0, rndArea) - rndArea / 2;
      position.y += visualRandomInt(0, rndArea) - rndArea / 2;
      const angle = visualRandomInt(this.rndAngleMin, this.rndAngleMax);
      GConfig.emitEvent(GD.OnMessage.AddGameEffect, this.arrName[eftIdx], position, false, angle, place.scale);
    }
    this.eftIdx = (eftIdx + 1) % this.arrNode.length;
  }
}
