import { frameOfImage } from '../engine/assets/SpriteFrame.ts';
import { type Engine, Node } from '../engine/index.ts';
import { Container, Sprite as PixiSprite, WebGLRenderer } from '../engine/render/pixi.ts';
import { Sprite } from '../engine/render/Sprite.ts';

const GROUPS = 100;
const PARTS = 10;
const FRAMES = 150;
const ROUNDS = 3;

const median = (times: number[]) => times.sort((one, other) => one - other)[Math.floor(times.length / 2)];

/** Moves 1,000 sprites in 100 groups, on our nodes and on the bare drawing library; answers both script times in ms. */
export async function compareSprites(engine: Engine, image: ImageBitmap): Promise<{ ours: number; bare: number }> {
  const frame = frameOfImage('dot', image);
  const place = (i: number, time: number) => 360 + 300 * Math.sin(time * 0.02 + i);

  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, skipExtensionImports: true });
  const stage = new Container();
  const boxes = Array.from({ length: GROUPS }, () => {
    const box = stage.addChild(new Container());
    for (let i = 0; i < PARTS; i++) box.addChild(new PixiSprite({ texture: frame.texture, anchor: 0.5 }));
    return box;
  });
  const nodes = Array.from({ length: GROUPS }, () => {
    const node = engine.scene.addChild(new Node());
    for (let i = 0; i < PARTS; i++) node.addChild(new Node()).addComponent(Sprite).frame = frame;
    return node;
  });

  const bareFrame = (time: number) => {
    for (let i = 0; i < GROUPS; i++) {
      boxes[i].position.set(place(i, time), place(i * 2, time));
      for (let j = 0; j < PARTS; j++) boxes[i].children[j].y = j * 4 + (time % 7);
    }
    renderer.render(stage);
  };
  const ourFrame = (time: number) => {
    for (let i = 0; i < GROUPS; i++) {
      nodes[i].setPosition(place(i, time), place(i * 2, time));
      for (let j = 0; j < PARTS; j++) nodes[i].children[j].y = j * 4 + (time % 7);
    }
    engine.step(1 / 60);
  };

  const rounds: { ours: number[]; bare: number[] } = { ours: [], bare: [] };
  for (let round = 0; round < ROUNDS * 2; round++) {
    const [frames, list] = round % 2 ? [ourFrame, rounds.ours] : [bareFrame, rounds.bare];
    const times: number[] = [];
    for (let time = 0; time < FRAMES; time++) {
      await new Promise(requestAnimationFrame);
      const start = performance.now();
      frames(time);
      times.push(performance.now() - start);
    }
    list.push(median(times));
  }
  renderer.destroy();
  for (const node of nodes) node.destroy();
  return { ours: median(rounds.ours), bare: median(rounds.bare) };
}
