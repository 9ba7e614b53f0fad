import { GameComponent } from '../../base/events/GameComponent.ts';
import { instantiate, type Node, type Prefab, type Sprite } from '../../engine/index.ts';

const SECOND_EFFECT_SECONDS = 0.33;

/** The look that all talents share: an icon, a shade until it is learnt, and an arrow while it is the next one. */
export abstract class TalentBadge extends GameComponent {
  iconSp!: Sprite;
  shadeNode!: Node;
  /** The arrows for "can be learnt now" and for "is next, but something is missing". */
  onNode!: Node;
  offNode!: Node;
  /** The two effects of learning it, in their order. */
  effects!: Prefab[];

  abstract refresh(): void;

  /** Plays both effects, and calls `done` with the second. */
  protected celebrate(done: () => void): void {
    const [first, second] = this.effects;
    this.node.addChild(instantiate(first));
    this.scheduleOnce(() => {
      this.node.addChild(instantiate(second));
      done();
    }, SECOND_EFFECT_SECONDS);
  }
}
