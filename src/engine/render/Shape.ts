import type { Point } from '../core/geometry.ts';
import { tracked } from '../core/tracked.ts';
import { Mesh } from './Mesh.ts';
import { ellipse, fillRings, type Ring, roundedRectangle } from './outline.ts';
import type { Picture } from './Picture.ts';
import { swapRedAndBlue } from './Placement.ts';
import { RenderComponent } from './RenderComponent.ts';
import { screen } from './Screen.ts';
import { Texture } from './Texture.ts';

/** A plain form in one colour, as large as its node: covers, bars, marks, and whatever has no drawing yet. */
export class Shape extends RenderComponent {
  /** Null leaves the inside empty. */
  declare color: number | null;
  /** Width of the line along the edge, inside the form. */
  declare line: number;
  declare lineColor: number;
  /** How round the corners are. */
  declare radius: number;
  /** Whether it is an ellipse. */
  declare round: boolean;
  /** Corners without dents, counter-clockwise, in place of a rectangle. */
  declare points: readonly Point[] | null;

  static {
    tracked(Shape, {
      color: 0xffffff,
      line: 0,
      lineColor: 0x2b1d40,
      radius: 0,
      round: false,
      points: null,
    });
  }

  private readonly mesh = new Mesh();

  protected override paint(picture: Picture): void {
    const { node, color, line, radius, round } = this;
    const { rect } = node;
    const points = this.points ?? (round ? ellipse(rect) : roundedRectangle(rect, radius));
    if (points.length < 3 || (!this.points && (rect.width <= 0 || rect.height <= 0))) return;
    const solid = (value: number) => (swapRedAndBlue(value) | 0xff000000) >>> 0;
    const inside = solid(color ?? this.lineColor);
    const edge = solid(line > 0 ? this.lineColor : (color ?? 0));
    const half = 0.5 / (screen?.density ?? 1); // the last pixel fades, so that slanted edges look smooth
    const rings: Ring[] = [
      { distance: -half, color: edge },
      { distance: half, color: edge & 0xffffff },
    ];
    if (line > 0) {
      rings.unshift(
        { distance: -line - half, color: color === null ? inside & 0xffffff : inside },
        { distance: half - line, color: edge },
      );
    }
    fillRings(this.mesh, points, rings, color === null);
    picture.setMesh(Texture.WHITE, this.mesh);
  }
}
