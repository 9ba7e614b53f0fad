/*
 * Checks which part of a picture a `Sprite` shows, how it sizes its node, and how it shares that
 * node with another renderer. The page has no pixels, so nothing is compared by colour: `seenAt`
 * takes a point of the node, counted here from its middle with y upward, and answers with the
 * place on the page in units, from the upper left with y downward, or null where nothing is drawn.
 * A new engine starts before each test, and `add` puts nodes into the scene of that engine.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { cutFrame, type SpriteFrame } from '../assets/SpriteFrame.ts';
import { type Engine, startEngine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import type { Child } from '../prefab/jsx-runtime.ts';
import { instantiate } from '../prefab/Prefab.ts';
import { whiten } from './RenderComponent.ts';
import { Shape } from './Shape.ts';
import { FillType, SizeMode, Sprite, SpriteType } from './Sprite.ts';
import { Texture } from './Texture.ts';
import { PAGE_SCALE, seenAt } from './testSight.ts';

const page = new Texture(400, 400);
/**
 * `rect` counts pixels of the page and `size` counts units, so 200 pixels make 100 units here.
 */
const cut = (entry: Partial<Parameters<typeof cutFrame>[1]>): SpriteFrame =>
  cutFrame(
    'picture',
    { type: 'frame', page: '', rect: [0, 0, 200, 200], size: [100, 100], ...entry },
    page,
    PAGE_SCALE,
  );

const square = cut({ border: [20, 20, 20, 20] });
/** Its left 10 and upper 20 units are empty and not on the page. */
const trimmed = cut({ rect: [100, 100, 180, 160], offset: [10, 20] });
const tall = cut({ rect: [0, 0, 80, 160], size: [40, 80], anchor: [0.5, 0] });

let engine: Engine;
const add = (part: Child): Node => engine.scene.addChild(instantiate(part));
const spriteOf = (node: Node): Sprite => node.getComponent(Sprite)!;
const sizeOf = ({ width, height }: Node) => [width, height];

beforeEach(() => {
  engine = startEngine(createTestPlatform());
});

describe('the size of a sprite', () => {
  it('is that of its picture until somebody sets it, also for copies', () => {
    const free = add(<node children={<Sprite frame={square} />} />);
    spriteOf(free).frame = tall;
    expect([...sizeOf(free), free.anchorY]).toEqual([40, 80, 0]);
    // The copy takes over the size mode as well, still `Raw`, and so goes on following new frames.
    const twin = instantiate(free);
    spriteOf(twin).frame = square;
    expect([...sizeOf(twin), twin.anchorY]).toEqual([100, 100, 0.5]);

    // A node that has a size when the sprite is attached turns the mode to `Custom`, and later
    // frames change neither size nor anchor.
    const fixed = add(<node width={30} height={20} children={<Sprite />} />);
    spriteOf(fixed).frame = tall;
    expect([...sizeOf(fixed), fixed.anchorY]).toEqual([30, 20, 0.5]);
    free.width = 50;
    spriteOf(free).frame = square;
    expect(sizeOf(free)).toEqual([50, 80]);
  });

  it('holds transparent edges, unless trimmed', () => {
    const node = add(<node children={<Sprite frame={trimmed} />} />);
    expect(sizeOf(node)).toEqual([100, 100]);
    // The left edge is at -50 and 10 units are empty, so the picture begins at -40; -39.9 lies 0.1
    // inside it, which is 50.1 on the page because the cut starts at pixel 100.
    expect([seenAt(node, -45, 0), seenAt(node, 0, 35), seenAt(node, -39.9, 29.9)]).toEqual([
      null,
      null,
      { x: 50.1, y: 50.1 },
    ]);
    spriteOf(node).sizeMode = SizeMode.Trimmed;
    expect([...sizeOf(node), seenAt(node, -44.9, 0)]).toEqual([90, 80, { x: 50.1, y: 90 }]);
  });
});

it('stretches only the middle of a sliced picture and repeats a tiled one', () => {
  const node = add(<node width={200} height={60} children={<Sprite frame={square} type={SpriteType.Sliced} />} />);
  // The last point is 15 units from the right edge and 5 from the lower one, inside the border, so
  // it keeps these distances: 85 and 95.
  expect([seenAt(node, -90, 20), seenAt(node, 0, 20), seenAt(node, 85, -25)]).toEqual([
    { x: 10, y: 10 },
    { x: 50, y: 10 },
    { x: 85, y: 95 },
  ]);
  // The borders need 40 units, so they shrink by half on both axes, and 5 units from the corner
  // shows what is 10 units into the picture.
  node.height = 20; // less than the border needs
  expect(seenAt(node, -95, 5)).toEqual({ x: 10, y: 10 });
  // Only 6 units remain between the borders and show 47 to 53 of the picture; 21 units below the
  // top is therefore 48, where squeezing would give 30.
  node.height = 46; // the middle is cropped, not squeezed to a tenth
  expect(seenAt(node, -90, 2)).toEqual({ x: 10, y: 48 });

  spriteOf(node).type = SpriteType.Tiled;
  node.height = 150;
  // Tiles are laid from the lower left corner, so points 100 units apart on both axes show the
  // same place.
  expect([seenAt(node, -90, -65), seenAt(node, 10, 35)]).toEqual([
    { x: 10, y: 90 },
    { x: 10, y: 90 },
  ]);
});

describe('a filled sprite', () => {
  /** Shares of the width, or parts of the circle counted from the right in eighths, that are seen. */
  const seen = (start: number, range: number, way: FillType) => {
    const node = add(
      <node>
        <Sprite frame={square} type={SpriteType.Filled} fillType={way} fillStart={start} fillRange={range} />
      </node>,
    );
    const places = Array.from({ length: way === FillType.Radial ? 8 : 10 }, (_, i) => {
      // The half step aims at the middle of an eighth, clear of the sector's edges.
      const angle = ((i + 0.5) * Math.PI) / 4;
      if (way === FillType.Radial) return [Math.cos(angle) * 45, Math.sin(angle) * 45];
      return way === FillType.Vertical ? [0, i * 10 - 45] : [i * 10 - 45, 0];
    });
    return places.map(([x, y]) => (seenAt(node, x, y) ? '#' : '.')).join('');
  };

  // From 0.5 by -0.2 covers 0.3 to 0.5 of the width, which holds the samples at 35 and 45 units.
  it.each([
    [0, 0.6, '######....'],
    [0, 0, '..........'],
    [1, 1, '..........'], // beyond its end there is nothing
    [1, -0.4, '......####'],
    [1, -7, '##########'], // a range is never longer than 1
    [0.5, -0.2, '...##.....'],
  ])('shows from %d by %d %s', (start, range, picture) => {
    expect(seen(start, range, FillType.Horizontal)).toBe(picture);
    expect(seen(start, range, FillType.Vertical)).toBe(picture);
  });

  it.each([
    [0, 0.25, '##......'],
    [0, -0.5, '....####'],
    [-0.125, 0.25, '#......#'],
    [0.75, 0.75, '####..##'], // it goes on past a whole turn
    [0.3, 1, '########'],
    [0.25, 0, '........'],
  ])('shows the sector from %d by %d turns', (start, range, picture) => {
    expect(seen(start, range, FillType.Radial)).toBe(picture);
  });

  it('can become a sliced one and back', () => {
    const node = add(<node width={200} height={100} children={<Sprite frame={square} type={SpriteType.Sliced} />} />);
    const sprite = spriteOf(node);
    expect(seenAt(node, 90, 0)).toEqual({ x: 90, y: 50 });
    sprite.type = SpriteType.Filled;
    sprite.fillRange = 0.5;
    // Half of 200 units is filled, and 50 units from the left is a quarter of the picture. The
    // sliced form covered the right end from the same mesh, so nothing of it may remain.
    expect([seenAt(node, -50, 0), seenAt(node, 90, 0)]).toEqual([{ x: 25, y: 50 }, null]);
  });
});

describe('what draws a node', () => {
  it('is one component: the one switched on last', () => {
    const node = add(<node width={10} height={10} children={<Sprite frame={square} />} />);
    const shape = node.addComponent(Shape);
    const sprite = spriteOf(node);
    expect([sprite.enabled, node.renderer?.picture === shape.picture]).toEqual([false, true]);
    sprite.enabled = true;
    expect([shape.enabled, node.renderer?.picture === sprite.picture]).toEqual([false, true]);
    // The shape stays switched off and does not step in for the destroyed sprite.
    sprite.destroy();
    engine.step(1 / 60);
    expect(node.renderer).toBeNull();
  });

  it('turns white with everything below it, and keeps its other effects', () => {
    const fighter = add(
      <node>
        <node children={<Sprite frame={square} grey />} />
      </node>,
    );
    const sprite = spriteOf(fighter.children[0]);
    whiten(fighter, 1);
    expect([sprite.white, sprite.grey]).toEqual([1, true]);
    whiten(fighter, 0);
    expect([sprite.white, sprite.grey]).toEqual([0, true]);
  });

  it('may lack its picture, which is told once', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const node = add(<node width={10} height={10} children={<Sprite frame="texture/nowhere" />} />);
    add(<node children={<Sprite frame="texture/nowhere" />} />);
    expect(warn).toHaveBeenCalledExactlyOnceWith('Picture "texture/nowhere" does not exist or is not loaded');
    expect(seenAt(node, 0, 0)).not.toBeNull();
    spriteOf(node).frame = null;
    expect(seenAt(node, 0, 0)).toBeNull();
    warn.mockRestore();
  });
});
