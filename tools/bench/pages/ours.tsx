// The battle as the game would build it: nodes, components, prefabs, tweens, physics, a map and a camera.
import {
  type AssetSource,
  AssetType,
  assets,
  at,
  BoxCollider,
  Camera,
  type CellBlock,
  CircleCollider,
  type Collider,
  Component,
  createBrowserPlatform,
  type GlyphSet,
  instantiate,
  mergeCells,
  Node,
  NumberLabel,
  openScreen,
  physics,
  RigidBody,
  Sprite,
  startEngine,
  TiledMap,
  TileMap,
  tween,
} from '../../../src/engine/index.ts';
import {
  Battle,
  BULLET_RADIUS,
  COLUMNS,
  FIGHTER_RADIUS,
  type Fighter,
  type Mover,
  ROWS,
  STEP,
  TILE,
} from '../battle.ts';
import { drive, wantedScale } from '../drive.ts';
import { BAR, bob, drawAtlas, FRAMES, PARTS, type PictureName } from '../pictures.ts';

/**
 * The battle counts y downwards and the engine upwards. Positions therefore cross over as HEIGHT -
 * y, and velocities change their sign: were HEIGHT 1000, a y of 100 would become 900 and a vy of
 * 50 would become -50.
 */
const HEIGHT = ROWS * TILE;
const battle = new Battle(wantedScale());

const atlas = drawAtlas();
/**
 * Serves everything from the atlas drawn in memory. The manifest lists nothing but frames on that
 * one page, so text and data can stay empty.
 */
const source: AssetSource = {
  manifest: async () => ({
    version: '1',
    pages: { atlas: { width: atlas.width, height: atlas.height, scale: 1 } },
    bundles: {
      game: Object.fromEntries(
        Object.entries(FRAMES).map(([name, rect]) => [
          name,
          { type: 'frame', page: 'atlas', rect, size: [rect[2], rect[3]] },
        ]),
      ),
    },
  }),
  image: async () => ({ element: atlas, decode: () => createImageBitmap(atlas) }),
  text: async () => '',
  data: async () => new ArrayBuffer(0),
  prefabs: {},
};

const Picture = ({ frame, ...place }: { frame: PictureName; name?: string; x?: number; y?: number }) => (
  <node {...place}>
    <Sprite frame={frame} />
  </node>
);

/** Plays the rules, and lets a number rise from whoever was hit. */
class Rules extends Component {
  /**
   * Node i shows `battle.numbers[i]`, so both lists must keep the same order and length.
   */
  numbers: Node[] = [];

  protected override update(): void {
    battle.tick();
    for (let i = 0; i < this.numbers.length; i++) {
      const { fresh, x, y, text } = battle.numbers[i];
      if (!fresh) continue;
      const node = this.numbers[i];
      node.setPosition(x, HEIGHT - y);
      // The last rise left the node transparent, and the same node is used again.
      node.opacity = 255;
      node.getComponent(NumberLabel)!.text = text;
      tween(node)
        .to(0.5, { y: node.y + 60, opacity: 0 })
        .start();
    }
  }
}

/**
 * Takes velocity and health from the rules in `update`, and hands the place that physics gave the
 * node back to them in `lateUpdate`. Without the second half, the rules would go on with the
 * fighter's old position.
 */
class FighterBody extends Component {
  fighter!: Fighter;
  index = 0;
  body!: RigidBody;
  parts!: Node[];
  bar!: Node;

  protected override update(): void {
    const { fighter, body, parts, index } = this;
    body.setVelocity(fighter.vx, -fighter.vy);
    for (let part = 0; part < parts.length; part++) parts[part].y = -bob(battle.frame, index, part);
    // A health of 0.25 leaves a quarter of the bar. The fill has its anchor at the left edge, so
    // it shrinks towards that side.
    this.bar.scaleX = fighter.health;
  }

  protected override lateUpdate(): void {
    this.fighter.x = this.node.x;
    this.fighter.y = HEIGHT - this.node.y;
  }
}

class BulletBody extends Component {
  bullet!: Mover;
  body!: RigidBody;

  /**
   * The groups let bullets meet fighters only, so the other node has a `FighterBody`. A change to
   * the groups would break this assumption.
   */
  onBeginContact(other: Collider): void {
    battle.hit(other.node.getComponent(FighterBody)!.fighter);
    this.fly();
  }

  /**
   * Starts the bullet on a new flight with the same node and body. Place and velocity both have to
   * be set, as the body would otherwise keep its old course.
   */
  fly(): void {
    const { x, y, vx, vy } = battle.place(this.bullet);
    this.node.setPosition(x, HEIGHT - y);
    this.body.setVelocity(vx, -vy);
  }

  protected override update(): void {
    if (battle.isOutside(this.node.x, this.node.y)) this.fly();
  }
}

class Follow extends Component {
  leader!: Node;

  protected override lateUpdate(): void {
    this.node.setPosition(this.leader.x, this.leader.y);
  }
}

/**
 * References by name to the picture nodes in `fighterTree`, which must use the same names.
 */
const fighterParts = PARTS.map((_, part) => at(`part${part}`));

const fighterTree = (fighter: Fighter, index: number) => (
  <node group="fighter" x={fighter.x} y={HEIGHT - fighter.y}>
    <RigidBody />
    <CircleCollider radius={FIGHTER_RADIUS} />
    <FighterBody fighter={fighter} index={index} body={at('', RigidBody)} parts={fighterParts} bar={at('fill')} />
    {PARTS.map(({ picture, x, y }, part) => (
      <Picture frame={picture} name={`part${part}`} x={x} y={-y} />
    ))}
    <Picture frame="back" y={-BAR.y} />
    <node name="fill" anchorX={0} x={-BAR.width / 2} y={-BAR.y}>
      <Sprite frame="fill" />
    </node>
  </node>
);

/**
 * The velocity given here serves the first flight; later ones get theirs from `fly`. As a sensor,
 * the collider reports contacts without pushing fighters away.
 */
const bulletTree = (bullet: Mover) => (
  <node group="bullet" x={bullet.x} y={HEIGHT - bullet.y}>
    <RigidBody type="kinematic" velocityX={bullet.vx} velocityY={-bullet.vy} />
    <CircleCollider radius={BULLET_RADIUS} sensor />
    <BulletBody bullet={bullet} body={at('', RigidBody)} />
    <Sprite frame="bullet" />
  </node>
);

/**
 * A node stands at the centre of its block. One that starts at column 2 and is 3 columns wide has
 * its centre at 3.5 tiles, and its box reaches from 2 to 5.
 */
const wall = ({ column, row, columns, rows }: CellBlock) => (
  <node group="wall" x={(column + columns / 2) * TILE} y={HEIGHT - (row + rows / 2) * TILE}>
    <RigidBody type="static" />
    <BoxCollider width={columns * TILE} height={rows * TILE} />
  </node>
);

/**
 * Cells are numbered row by row, and the map's data below follows the same order.
 */
const isSolid = (column: number, row: number) => battle.solid.has(row * COLUMNS + column);

/**
 * The data counts tiles from 1, so 1 is the floor and 2 the wall, each one more than its index in
 * `tiles`.
 */
const map = new TileMap({
  columns: COLUMNS,
  rows: ROWS,
  tileWidth: TILE,
  tileHeight: TILE,
  tiles: [{ frame: 'floor' }, { frame: 'wall' }],
  layers: [
    {
      kind: 'tiles',
      name: 'ground',
      outside: 0,
      data: Array.from({ length: COLUMNS * ROWS }, (_, cell) => (battle.solid.has(cell) ? 2 : 1)),
    },
  ],
});

const canvas = document.createElement('canvas');
document.body.style.height = '100vh';
document.body.append(canvas);
const engine = startEngine({ ...createBrowserPlatform(canvas, {}), assets: source });
await openScreen();
const bundle = await assets.loadBundle('game');
await bundle.load('floor', AssetType.Frame);
// Bullets and walls have no entry of their own, so they meet fighters but not each other.
physics().setGroups(['wall', 'fighter', 'bullet'], { fighter: ['wall', 'fighter', 'bullet'] });

const glyphs: GlyphSet = {
  frames: Object.fromEntries([...'0123456789'].map((digit) => [digit, `digit${digit}`])),
  size: 32,
  margin: 0,
};
/**
 * Solid cells that lie together are merged into blocks, which takes fewer bodies than one for each
 * cell.
 */
const game = instantiate(
  <node name="game">
    <node name="ground">
      <TiledMap map={map} />
    </node>
    {mergeCells(COLUMNS, ROWS, isSolid).map(wall)}
  </node>,
);
for (const tree of [...battle.bullets.map(bulletTree), ...battle.fighters.map(fighterTree)]) {
  game.addChild(instantiate(tree));
}
const numbers = battle.numbers.map(() =>
  game.addChild(
    instantiate(
      <node>
        <NumberLabel glyphs={glyphs} size={32} />
      </node>,
    ),
  ),
);
game.addComponent(Rules).numbers = numbers;
const view = new Node('camera');
view.addComponent(Camera);
// The leader is looked up among the game's children, so the fighters must have been added before.
// The camera becomes a child of the same node, which lets `Follow` copy the position unchanged.
view.addComponent(Follow).leader = game.getComponentsInChildren(FighterBody)[0].node;
game.addChild(view);
const scene = new Node('scene');
scene.addChild(game);
engine.runScene(scene);

// Every picture advances the battle by the same fixed step, however much time has really passed,
// so the work in a frame does not depend on the frame rate.
drive(() => engine.step(STEP));
