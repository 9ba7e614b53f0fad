import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { Animation, Component, isValid, type Node, type Point, type Sprite } from '../../engine/index.ts';
import { EffectManager } from '../effects/EffectManager.ts';
import { polar } from '../fighters/geometry.ts';
import { visualRandomInt } from '../particles/visualRandom.ts';
import { heroMgr } from '../running.ts';

/** Seconds after the launch at which a drop lands, sets off for the team, and arrives there. */
export const DROP_TIMES = { lands: 0.8, leaves: 1.8, arrives: 2.15 } as const;

const NEAREST = 50;
const FARTHEST = 100;
/** It is taken at the height of the heroes' hands. */
const CATCH_HEIGHT = 24;

const between = (from: number, to: number, share: number) => from + (to - from) * share;

/** A point of the cubic Bézier curve that rises straight from `from` by `height` and falls straight onto `to`. */
export function pointOnArc(from: Point, to: Point, height: number, share: number): Point {
  const rest = 1 - share;
  const atStart = rest ** 3;
  const atEnd = share ** 3;
  return {
    x: between(from.x, to.x, atEnd + 3 * rest * share ** 2),
    y: atStart * from.y + (1 - atStart - atEnd) * (from.y + height) + atEnd * to.y,
  };
}

/** Something that has dropped: it bursts out, rests on the ground and flies to the team. It is only for the eye. */
export class DropObject extends Component {
  icon!: Sprite;
  shadow!: Node;
  /** The light behind pieces of gear, and their ribbon. Both take the colour of the rarity. */
  glow: Node | null = null;
  trail!: Node;

  private age = 0;
  private from: Point = { x: 0, y: 0 };
  private landing: Point = { x: 0, y: 0 };
  private height = 0;
  private show: ((object: Node) => void) | undefined;

  /** Ordinary drops land below their source, those of a boss all around it. `show` is called when it has rested. */
  launch(from: Point, isBoss: boolean, show?: (object: Node) => void): void {
    const reach = visualRandomInt(NEAREST, isBoss ? DbHelper.getConstNumber('BOSS_DROP_R') : FARTHEST);
    this.from = { x: from.x, y: from.y };
    this.landing = polar(from, visualRandomInt(isBoss ? 0 : 180, 360), reach);
    this.height = visualRandomInt(120, 160);
    this.show = show;
    this.node.setPosition(from.x, from.y);
    this.node.zIndex = -this.landing.y;
    EffectManager.stripTrails(this.node);
    this.getComponent(Animation)?.play('drop');
  }

  /** Shows the piece that was drawn instead of the prefab's general picture. */
  showPiece(icon: string, rare: number): void {
    VeskAssetManager.setIcon(this.icon, icon);
    this.trail.tint = GD.RARE_COLORS[rare];
    if (this.glow) this.glow.tint = GD.RARE_COLORS[rare];
  }

  protected override update(seconds: number): void {
    const { lands, leaves, arrives } = DROP_TIMES;
    const before = this.age;
    this.age += seconds;
    if (before < lands) this.burst(Math.min(1, this.age / lands));
    if (this.age < leaves) return;
    if (before < leaves) this.show?.(this.node);
    if (this.age < arrives) {
      this.flyToTeam((this.age - leaves) / (arrives - leaves));
      return;
    }
    GMusic.playSeWithProtect(GD.SoundName.GetRes);
    this.node.destroy();
  }

  private burst(share: number): void {
    const { from, landing, node } = this;
    const { x, y } = pointOnArc(from, landing, this.height, share);
    node.setPosition(x, y);
    this.shadow.y = Math.min(0, between(from.y, landing.y, share) - y);
  }

  private flyToTeam(share: number): void {
    if (!isValid(heroMgr)) return;
    const { landing, node } = this;
    const pull = share ** 2;
    const team = heroMgr.node;
    node.setPosition(between(landing.x, team.x, pull), between(landing.y, team.y + CATCH_HEIGHT, pull));
    node.zIndex = -Math.min(landing.y, team.y);
  }
}
