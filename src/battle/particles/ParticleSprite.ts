import { AssetType, assets, Mesh, type Point, RenderComponent, radians, type SpriteFrame } from '../../engine/index.ts';

/** A picture, or the path of one that is loaded with its prefab. */
export type FrameSource = SpriteFrame | string;

export const frameOf = (source: FrameSource | null | undefined): SpriteFrame | null =>
  typeof source === 'string' ? assets.get(source, AssetType.Frame) : (source ?? null);

/** A copy of a picture: its centre, its scales and its angle in degrees. */
export interface Quad extends Point {
  scaleX: number;
  scaleY: number;
  angle: number;
  /** Red in the lowest byte, alpha in the highest. */
  color: number;
}

/** White at an opacity from 0 to 255, as meshes keep it. */
export const whiteAt = (opacity: number): number => ((opacity << 24) | 0xffffff) >>> 0;

/** Base of the components that draw many copies of a picture, or a ribbon of it, as one mesh. */
export abstract class ParticleSprite extends RenderComponent {
  readonly mesh = new Mesh();
  private source: FrameSource | null = null;
  private found: SpriteFrame | null = null;

  /** Without one nothing is drawn. */
  get spriteFrame(): FrameSource | null {
    return this.source;
  }

  set spriteFrame(value: FrameSource | null) {
    this.source = value;
    this.found = null;
    this.change();
  }

  /** The picture of `spriteFrame`. A path is looked up once, since trails are painted in every frame. */
  protected get frame(): SpriteFrame | null {
    this.found ??= frameOf(this.source);
    return this.found;
  }

  /** Adds a copy of a frame to the mesh. The pivot is the point of the frame at the quad's position, 0 to 1 each way. */
  protected addQuad(frame: SpriteFrame, quad: Quad, pivotX = 0.5, pivotY = 0.5): void {
    const { x, y, scaleX, scaleY, color } = quad;
    const { ink } = frame;
    const { u0, v0, u1, v1 } = frame.region;
    const left = (ink.x - frame.width * pivotX) * scaleX;
    const bottom = (ink.y - frame.height * pivotY) * scaleY;
    const right = left + ink.width * scaleX;
    const top = bottom + ink.height * scaleY;
    const cos = Math.cos(radians(quad.angle));
    const sin = Math.sin(radians(quad.angle));
    const { mesh } = this;
    mesh.add(x + left * cos - bottom * sin, y + left * sin + bottom * cos, u0, v1, color);
    mesh.add(x + right * cos - bottom * sin, y + right * sin + bottom * cos, u1, v1, color);
    mesh.add(x + left * cos - top * sin, y + left * sin + top * cos, u0, v0, color);
    mesh.add(x + right * cos - top * sin, y + right * sin + top * cos, u1, v0, color);
  }

  /** Writes the node's position in the world into `point`. */
  protected locate(point: Point): void {
    const { tx, ty } = this.node.worldMatrix();
    point.x = tx;
    point.y = ty;
  }
}
