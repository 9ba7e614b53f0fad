import type { Node } from '../core/Node.ts';
import { reportError } from '../core/report.ts';
import type { Mesh } from './Mesh.ts';
import { Texture, type TextureRegion } from './Texture.ts';

/** Fills an empty picture that is about to be drawn. */
type Paint = (picture: Picture) => void;

/** Bits of `Picture.effects`; the shader reads them. */
export const Effect = { Glow: 2, Grey: 4, CutOut: 8, White: 16 } as const;

/**
 * What one node draws: a rectangle or a mesh on one texture. All pictures that share few textures are drawn together,
 * whatever their kind, colour or effect. It is painted only while it is seen.
 */
export class Picture {
  /** Null while there is nothing to draw. */
  texture: Texture | null = null;
  /** What the rectangle shows. */
  region = Texture.WHITE.whole;
  /** The rectangle in the node's space, y upward; without a mesh. */
  left = 0;
  bottom = 0;
  right = 0;
  top = 0;
  mesh: Mesh | null = null;
  /** Multiplies this picture alone; blue in the highest byte. */
  color = 0xffffff;
  /** Kinds of `Effect`; from `White` on the upper bits count how white it is, 0 to 255. */
  effects = 0;
  /** The node of a mesh that is given in the world's space; null for one in the node's own. */
  traveller: Node | null = null;

  private stale = true;

  constructor(private readonly paint: Paint) {}

  /** Has it painted again before it is drawn next. */
  change(): void {
    this.stale = true;
  }

  /** Makes it one rectangle. */
  setRectangle(region: TextureRegion, left: number, bottom: number, right: number, top: number): void {
    this.texture = region.texture;
    this.region = region;
    this.mesh = null;
    this.left = left;
    this.bottom = bottom;
    this.right = right;
    this.top = top;
  }

  /** With a `traveller`, the node itself, the corners are places in the world, which stay where they are as it moves. */
  setMesh(texture: Texture, mesh: Mesh, traveller: Node | null = null): void {
    this.texture = texture;
    this.mesh = mesh;
    this.traveller = traveller;
  }

  clear(): void {
    this.texture = null;
    this.color = 0xffffff;
  }

  /** @internal Paints it if that is due; answers its texture. */
  refresh(): Texture | null {
    if (this.stale) {
      this.stale = false;
      this.clear();
      try {
        this.paint(this);
      } catch (error) {
        this.clear();
        reportError(error);
      }
    }
    return this.texture;
  }
}
