import { GameComponent } from '../../base/events/GameComponent.ts';
import { BoxCollider, mergeCells, Node, type Point, RigidBody, TiledMap, type TileMap } from '../../engine/index.ts';
import { AStar, type GridCell } from './AStar.ts';

const BORDER = 100;
const WALL = 1;
const NOWHERE = -1;

/** A hero, enemy or building: its shadow and its effects are drawn in other layers than its body. */
interface Fighter {
  readonly node: Node;
  readonly shadow: Node | null;
  readonly effNode: Node | null;
}

/** The fixed part of a map: its layers, walls, start points and path grid. `GameMap` adds what lives on it. */
export class MapTerrain extends GameComponent {
  /** How far the camera may look beyond the edge. */
  cameraBorder = 50;
  /** How much further it may look above the map, where the heads-up display covers the view. */
  cameraHeadroom = 0;
  /** The look of the world; its pictures lie below "texture/map/THEME". */
  theme = '';

  id = 0;
  declare tiled: TiledMap;
  mapWidth = 0;
  mapHeight = 0;
  declare shadowNode: Node;
  declare objNode: Node;
  declare bulletNode: Node;
  declare dropNode: Node;
  startPos: Point[] = [];
  /** Whether the team looks to the right at the start point of the same number. */
  startFace: boolean[] = [];

  private passes: number[][] = [];

  init(mapId: number): void {
    this.id = mapId;
    this.tiled = this.node.getComponentInChildren(TiledMap)!;
    const { map } = this.tiled;
    this.mapWidth = map.width;
    this.mapHeight = map.height;
    this.shadowNode = this.layer('shadow');
    this.objNode = this.layer('objs');
    this.bulletNode = this.layer('bullet');
    this.dropNode = this.layer('drop');
    for (const point of this.node.child('start_pos')?.children ?? []) {
      this.startPos.push(point.position);
      this.startFace.push(point.name === '1');
    }
    this.passes = passesOf(map);
    this.layGrid();
    this.initCollider(map);
  }

  /** Makes the path grid describe this map, as after coming back to it. */
  layGrid(): void {
    const { columns, rows } = this.tiled.map.data;
    AStar.initMap(columns, rows);
    for (const [x, column] of this.passes.entries()) {
      for (const [y, pass] of column.entries()) AStar.setPass(x, y, pass);
    }
  }

  convertPosToGrid({ x, y }: Point): Point {
    const { tileWidth, tileHeight } = this.tiled.map.data;
    return { x: Math.floor(x / tileWidth), y: Math.floor(y / tileHeight) };
  }

  canTrough(position: Point): boolean {
    const { x, y } = this.convertPosToGrid(position);
    return AStar.canPass(x, y);
  }

  searchPathByPos(start: Point, goal: Point): GridCell[] | null {
    const from = this.convertPosToGrid(start);
    const to = this.convertPosToGrid(goal);
    const first = AStar.gridsList[from.x]?.[from.y];
    const last = AStar.gridsList[to.x]?.[to.y];
    return first && last ? AStar.findPath(first, last) : null;
  }

  addObj(node: Node): void {
    this.objNode.addChild(node);
  }

  addShadow(node: Node): void {
    this.shadowNode.addChild(node);
  }

  addBullet(node: Node): void {
    this.bulletNode.addChild(node);
  }

  addDrop(node: Node): void {
    this.dropNode.addChild(node);
  }

  addFighter({ node, shadow, effNode }: Fighter): void {
    this.addObj(node);
    if (shadow) this.addShadow(shadow);
    if (effNode) this.addBullet(effNode);
  }

  /** The markers that the map's author put into a layer such as "enemy"; most are named by a design row's id. */
  placeholders(layer: string): readonly Node[] {
    return this.node.child(layer)?.children ?? [];
  }

  removePlaceholders(layer: string): void {
    this.node.child(layer)?.destroyChildren();
  }

  getObstacle(name: string): Node | null {
    return this.node.child('obstacle')?.child(name) ?? null;
  }

  changeMapColor(colour: number): void {
    const background = this.node.child('bg');
    if (background) background.tint = colour;
  }

  private layer(name: string): Node {
    return this.node.child(name) ?? this.node.addChild(new Node(name));
  }

  private initCollider({ data }: TileMap): void {
    const { mapWidth: width, mapHeight: height } = this;
    this.addWall(width / 2, -BORDER / 2, width + BORDER, BORDER);
    this.addWall(width / 2, height + BORDER / 2, width + BORDER, BORDER);
    this.addWall(-BORDER / 2, height / 2, BORDER, height + BORDER);
    this.addWall(width + BORDER / 2, height / 2, BORDER, height + BORDER);
    for (const block of mergeCells(data.columns, data.rows, (x, y) => this.passes[x][y] === WALL)) {
      const wide = block.columns * data.tileWidth;
      const high = block.rows * data.tileHeight;
      this.addWall(block.column * data.tileWidth + wide / 2, block.row * data.tileHeight + high / 2, wide, high);
    }
  }

  private addWall(x: number, y: number, width: number, height: number): void {
    const wall = new Node('wall');
    wall.group = 'map';
    wall.setPosition(x, y);
    wall.addComponent(RigidBody).type = 'static';
    const collider = wall.addComponent(BoxCollider);
    collider.width = width;
    collider.height = height;
    this.layer('collider').addChild(wall);
  }
}

/** The pass value of each cell, by column and by row from below. A wall in any layer wins, else the last layer does. */
function passesOf(map: TileMap): number[][] {
  const { columns, rows } = map.data;
  const layers = map.tileLayers;
  const passAt = (column: number, row: number): number => {
    let pass = NOWHERE;
    for (const layer of layers) {
      const properties = map.propertiesAt(layer, column, row);
      if (!properties) continue;
      pass = typeof properties.pass === 'number' ? properties.pass : NOWHERE;
      if (pass === WALL) break;
    }
    return pass;
  };
  return Array.from({ length: columns }, (_, column) =>
    Array.from({ length: rows }, (_, y) => passAt(column, rows - 1 - y)),
  );
}
