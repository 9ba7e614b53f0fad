import { GROUND } from '../../../content/art/ground/themes.ts';
import { GROUND_THEMES } from '../../../content/art/ground/tiles.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import type { RankData } from '../../base/tables/world.ts';
import { distance } from '../../battle/fighters/geometry.ts';
import { Component, instantiate, type Node, type ScrollView, type Shape } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { createPart, type Part } from '../../screens/kit/parts.ts';
import { colour } from '../../screens/kit/style.ts';
import { chartOf, type Way } from './charts.ts';
import type { MapIsland } from './MapIsland.ts';

const STONE_SPACING = 30;
/** How far a way swings out from the straight line. */
const BEND = 16;
const CLOSED_WAY_OPACITY = 70;

/** The chart of one world: islands in its sea, joined by stepping stones wherever a portal leads. */
export class CptMiniMap extends Component {
  island!: Part<MapIsland>;
  scroll!: ScrollView;
  sea!: Shape;
  /** The hidden original of all stepping stones. */
  stone!: Node;
  ways!: Node;
  islands!: Node;

  /** Lays out the world, lets `fill` set up each island, and scrolls to the map `focus`. */
  showWorld(world: number, focus: number, fill: (island: MapIsland, map: RankData) => void): void {
    const { height, islands, ways } = chartOf(world);
    this.node.height = height;
    this.sea.color = colour(GROUND[GROUND_THEMES[world]].water[0]);
    for (const way of ways) this.layStones(way);
    for (const [id, position] of islands) {
      const map = DBManager.getRankData(id);
      if (!map) continue;
      const island = createPart(this.island, this.islands);
      island.node.position = position;
      fill(island, map);
    }
    const focusY = islands.get(focus)?.y ?? 0;
    this.scroll.scrollToOffset({ x: 0, y: height - focusY - this.scroll.view.height / 2 });
  }

  private layStones({ from, to, portal }: Way): void {
    const count = Math.round(distance(from, to) / STONE_SPACING);
    for (let index = 1; index < count; index++) {
      const share = index / count;
      const bend = BEND * Math.sin(2 * Math.PI * share);
      const stone = this.ways.addChild(instantiate(this.stone));
      stone.active = true;
      stone.position = { x: from.x + (to.x - from.x) * share + bend, y: from.y + (to.y - from.y) * share - bend };
      if (portal !== null && !GRecord.isIaOpen(portal)) stone.opacity = CLOSED_WAY_OPACITY;
    }
  }
}
