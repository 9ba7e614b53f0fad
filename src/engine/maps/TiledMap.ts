/*
 * Turns the layers of a tile map into one mesh that holds the tiles near the screen. Setting `map`
 * looks up a frame for each kind of tile; `look` works out the columns and rows in sight and calls
 * `change` when they differ from the last ones; `paint` fills the mesh from the range that `look`
 * stored. A map must be set before `look` or `paint` runs, since both read it at once.
 */
import { AssetType } from '../assets/AssetType.ts';
import { assets } from '../assets/assets.ts';
import type { SpriteFrame } from '../assets/SpriteFrame.ts';
import { engine } from '../core/Engine.ts';
import { cameras } from '../render/Camera.ts';
import { Mesh } from '../render/Mesh.ts';
import { fromScreen } from '../render/onScreen.ts';
import type { Picture } from '../render/Picture.ts';
import { RenderComponent } from '../render/RenderComponent.ts';
import type { TileMap } from './TileMap.ts';

/** Tiles drawn beyond each edge of the screen, so that a moving camera never sees the end of them. */
const MARGIN = 1;

/** The columns and rows, from the map's upper left corner, between which tiles are drawn. */
interface Window {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Draws the tiles of a map that are in sight, from its lower left corner on. All its pictures lie on one page. */
export class TiledMap extends RenderComponent {
  private shown!: TileMap;
  private frames: (SpriteFrame | null)[] = [];
  /**
   * No range from `inSight` equals this one, since the margins keep right at least two beyond
   * left, so the first `look` calls `change`.
   */
  private window: Window = { left: 0, top: 0, right: 0, bottom: 0 };
  private readonly mesh = new Mesh();

  get map(): TileMap {
    return this.shown;
  }

  set map(value: TileMap) {
    this.shown = value;
    // Index i holds the frame of tile number i + 1. A kind without a picture keeps its place as
    // null, or the numbers behind it would shift.
    this.frames = value.data.tiles.map(({ frame }) => (frame ? assets.get(frame, AssetType.Frame) : null));
    this.change();
  }

  protected override onEnable(): void {
    cameras().scenery.add(this);
  }

  protected override onDisable(): void {
    cameras().scenery.delete(this);
  }

  /** @internal Takes the tiles that the cameras show now. */
  look(): void {
    const next = this.inSight();
    const { left, top, right, bottom } = this.window;
    if (next.left === left && next.top === top && next.right === right && next.bottom === bottom) return;
    this.window = next;
    this.change();
  }

  protected override paint(picture: Picture): void {
    const { mesh, frames, window } = this;
    const { columns, tileWidth, tileHeight } = this.shown.data;
    const page = frames.find((frame) => frame !== null);
    const layers = this.shown.tileLayers;
    if (!page) return;
    mesh.beginRectangles((window.right - window.left + 1) * (window.bottom - window.top + 1) * layers.length);
    for (const { data, outside } of layers) {
      // A layer may reach `outside` tiles past the map on each side: with 2, the map's column 0 is
      // column 2 of the data.
      const wide = columns + outside * 2;
      const high = data.length / wide;
      const first = Math.max(0, Math.floor(window.left + outside));
      const last = Math.min(wide, Math.ceil(window.right + outside));
      for (
        let row = Math.max(0, Math.floor(window.top + outside));
        row < Math.min(high, window.bottom + outside);
        row++
      ) {
        // Rows count downwards but y upwards: in a map 320 high with tiles of 32, row 0 reaches
        // from 320 down to 288.
        const top = this.shown.height - (row - outside) * tileHeight;
        for (let column = first; column < last; column++) {
          // Tile number 0 reads index -1, which is undefined, and so draws nothing.
          const frame = frames[data[row * wide + column] - 1];
          if (frame) addTile(mesh, frame, (column - outside) * tileWidth, top - tileHeight, tileWidth, tileHeight);
        }
      }
    }
    picture.setMesh(page.texture, mesh);
  }

  private inSight(): Window {
    const { width, height } = engine.visibleSize;
    const { tileWidth, tileHeight } = this.shown.data;
    const one = fromScreen(this.node, 0, 0);
    const other = fromScreen(this.node, width, height);
    const mapHeight = this.shown.height;
    // Which corner is the lower or the left one depends on how the node is turned or mirrored,
    // hence min and max.
    return {
      left: Math.floor(Math.min(one.x, other.x) / tileWidth) - MARGIN,
      right: Math.ceil(Math.max(one.x, other.x) / tileWidth) + MARGIN,
      top: Math.floor((mapHeight - Math.max(one.y, other.y)) / tileHeight) - MARGIN,
      bottom: Math.ceil((mapHeight - Math.min(one.y, other.y)) / tileHeight) + MARGIN,
    };
  }
}

function addTile(mesh: Mesh, { region }: SpriteFrame, x: number, y: number, width: number, height: number): void {
  const { u0, v0, u1, v1 } = region;
  mesh.add(x, y, u0, v1);
  mesh.add(x + width, y, u1, v1);
  mesh.add(x, y + height, u0, v0);
  mesh.add(x + width, y + height, u1, v0);
}
