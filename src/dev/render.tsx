// render.html shows every way of drawing with pictures made in code.
import {
  Camera,
  createBrowserPlatform,
  type Engine,
  FillType,
  instantiate,
  Label,
  Mask,
  MaskType,
  Mesh,
  type Node,
  NumberLabel,
  Overflow,
  openScreen,
  type Picture,
  playInPage,
  RenderComponent,
  RichText,
  Shape,
  SizeMode,
  Snapshot,
  Sprite,
  SpriteType,
  startEngine,
} from '../engine/index.ts';
import type { Child } from '../engine/prefab/jsx-runtime.ts';
import { testFrames } from './testFrames.ts';

declare global {
  interface Window {
    engine: Engine;
  }
}

const COLUMNS = 4;
const CELL = 172;

const canvas = document.querySelector('canvas') as HTMLCanvasElement;
const engine = startEngine(createBrowserPlatform(canvas, {}));
await openScreen();
const { panel, gloob, tile, star, digits } = testFrames();

let cells = 0;

/** Puts things into the next free cell, above their name. */
function show(name: string, ...parts: Child[]): Node {
  const x = 102 + (cells % COLUMNS) * CELL;
  const y = 1196 - Math.floor(cells / COLUMNS) * CELL;
  cells++;
  const cell = instantiate(
    <node name={name} x={x} y={y}>
      <node width={CELL - 8} height={CELL - 8}>
        <Shape color={0x6f8f5a} radius={12} />
      </node>
      <node y={-70}>
        <Label text={name} size={16} />
      </node>
      {parts}
    </node>,
  );
  return engine.scene.addChild(cell);
}

const { Sliced, Tiled, Filled } = SpriteType;
const { Vertical, Radial } = FillType;

show('simple', <node children={<Sprite frame={gloob} />} />);
show(
  'trimmed',
  <node width={90} height={80}>
    <Sprite frame={gloob} sizeMode={SizeMode.Trimmed} />
  </node>,
);
show('stretched', <node width={160} height={60} children={<Sprite frame={gloob} />} />);
show('sliced', <node width={150} height={110} children={<Sprite frame={panel} type={Sliced} />} />);
show('sliced, too small', <node width={150} height={40} children={<Sprite frame={panel} type={Sliced} />} />);
show('tiled', <node width={150} height={100} children={<Sprite frame={tile} type={Tiled} />} />);
show('filled 0, 0.6', <node children={<Sprite frame={star} type={Filled} fillRange={0.6} />} />);
show('filled 1, -0.4', <node children={<Sprite frame={star} type={Filled} fillStart={1} fillRange={-0.4} />} />);
show('upward 0.5', <node children={<Sprite frame={star} type={Filled} fillType={Vertical} fillRange={0.5} />} />);
show(
  'radial 0.25, -0.7',
  <node>
    <Sprite frame={star} type={Filled} fillType={Radial} fillStart={0.25} fillRange={-0.7} />
  </node>,
);
show(
  'sector of 90°',
  <node>
    <Sprite frame={gloob} type={Filled} fillType={Radial} fillStart={-0.125} fillRange={0.25} />
  </node>,
);
show(
  'grey, white, glow',
  <node x={-45} scale={0.6} children={<Sprite frame={gloob} grey />} />,
  <node scale={0.6} children={<Sprite frame={gloob} white={0.7} />} />,
  <node x={45} scale={0.6} children={<Sprite frame={gloob} glow />} />,
);
show(
  'tint, fade, flip',
  <node x={-45} scale={0.6} tint={0xff5050} children={<Sprite frame={gloob} />} />,
  <node scale={0.6} opacity={100} children={<Sprite frame={gloob} />} />,
  <node x={45} scaleX={-0.6} scaleY={0.6} angle={20} children={<Sprite frame={gloob} />} />,
);
show(
  'shapes',
  <node x={-40} width={60} height={90} children={<Shape color={0x6cc0ff} radius={20} line={5} />} />,
  <node x={40} width={70} height={50} angle={15} children={<Shape color={0xff7d6e} round line={5} />} />,
  <node y={-20}>
    <Shape
      color={null}
      line={3}
      lineColor={0xffffff}
      points={[
        { x: -20, y: -20 },
        { x: 40, y: -20 },
        { x: 10, y: 30 },
      ]}
    />
  </node>,
);
show('outline', <node children={<Label text="Pip 123" size={36} outline={7} />} />);
show('shadow', <node children={<Label text={'Good\nmorning!'} size={30} outline={6} shadow={{ x: 0, y: -5 }} />} />);
show(
  'shrink',
  <node width={150} height={40} children={<Shape color={0x4a3873} />} />,
  <node width={150} height={40}>
    <Label text="A title that is far too long" size={32} overflow={Overflow.Shrink} />
  </node>,
);
show(
  'wrap',
  <node width={150}>
    <Label
      text="Lines as wide as the node, as high as they need."
      size={20}
      align="left"
      overflow={Overflow.ResizeHeight}
    />
  </node>,
);
show(
  'clamp',
  <node width={120} height={34} children={<Label text="Cut at the edges" size={32} overflow={Overflow.Clamp} />} />,
);
show(
  'rich text',
  <node width={156}>
    <RichText
      text="  A <color=#2dffa4>green</c> word, <link=onClicked:ice><color=#5cd6f2>a link</c></link> and <b>no tag</b>."
      size={20}
      overflow={Overflow.ResizeHeight}
    />
  </node>,
);
show(
  'numbers',
  <node y={25} children={<NumberLabel text="1234567" glyphs={digits} size={40} />} />,
  <node y={-20} children={<NumberLabel text="890" glyphs={digits} size={48} color={0xffc64d} />} />,
);
const masks = show(
  'masks',
  <node x={-40} width={70} height={70}>
    <Mask radius={20} />
    <node children={<Sprite frame={star} />} />
  </node>,
  <node x={40} width={50} height={60}>
    <Mask type={MaskType.Ellipse} inverted />
    <node children={<Sprite frame={gloob} />} />
  </node>,
);
show(
  'image mask',
  <node width={120} height={120}>
    <Mask type={MaskType.Image} frame={star} />
    <node width={150} height={150} children={<Sprite frame={tile} type={Tiled} />} />
  </node>,
);

/** A ribbon behind its node, given by places in the world. */
class Ribbon extends RenderComponent {
  private readonly mesh = new Mesh();

  protected override paint(picture: Picture): void {
    const { mesh, node } = this;
    const { x, y } = node.parent?.worldPosition ?? node.position;
    const { u0, v0, u1, v1 } = star.region;
    mesh.beginRectangles(8);
    for (let i = 0; i < 6; i++) {
      const left = x - 70 + i * 22;
      const bottom = y - 40 + (i % 2) * 10;
      const color = (0x00ffff | ((40 + i * 43) << 24)) >>> 0;
      mesh.add(left, bottom, u0, v1, color);
      mesh.add(left + 20, bottom, u1, v1, color);
      mesh.add(left, bottom + 60, u0, v0, color);
      mesh.add(left + 20, bottom + 60, u1, v0, color);
    }
    picture.setMesh(star.texture, mesh, node);
  }
}
show('world mesh', <node x={30} y={-500} angle={45} scale={2} children={<Ribbon />} />);

// The camera brings its own place in the world, the star, to the middle of the screen, which lies elsewhere.
const world = instantiate(
  <node name="world">
    <node x={1000} y={1000} width={200} height={100} children={<Sprite frame={tile} type={Tiled} />} />
    <node x={1000} y={1000} children={<Sprite frame={star} />} />
    <node x={1000} y={1000 + 530} children={<Camera zoom={0.9} />} />
  </node>,
);
engine.scene.addChild(world);
engine.step(0.01);

const snapshot = Snapshot.take(masks.children[2]);
show('snapshot', <node children={<Sprite frame={snapshot} />} />);

cells += 2; // the camera's picture lies there

// What has been drawn before looks like new after a change, whatever was switched off meanwhile.
const [picture, grown, off, plain] = show(
  'changed',
  <node x={-45} width={60} height={60} children={<Sprite frame={tile} />} />,
  <node width={10} height={10} children={<Shape color={0xff7d6e} />} />,
  <node y={40} width={10} height={10} children={<Shape />} />,
  <node x={45} width={40} height={40} children={<Shape />} />,
)
  .getComponentsInChildren(RenderComponent)
  .slice(-4);
engine.step(0.01);
(picture as Sprite).type = Filled;
grown.enabled = false;
off.enabled = false;
engine.step(0.01);
grown.node.setSize(40, 40);
grown.enabled = true;
engine.step(0.01);
off.grey = true;
(plain as Shape).color = 0xffc64d;

window.engine = engine;
playInPage(engine);
await new Promise(requestAnimationFrame);
await new Promise(requestAnimationFrame);
document.title = 'Drawn';
