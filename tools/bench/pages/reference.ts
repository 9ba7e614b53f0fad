// The measure for our engine: the battle on the bare drawing and physics libraries, with nothing between them.
import { Container, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import { Battle, COLUMNS, ROWS, VIEW } from '../battle.ts';
import { createBodies } from '../bodies.ts';
import { drive, wantedScale } from '../drive.ts';
import { BAR, bob, DIGIT_WIDTH, drawAtlas, FRAMES, PARTS, type PictureName } from '../pictures.ts';

const renderer = new WebGLRenderer();
await renderer.init({ ...VIEW, skipExtensionImports: true });
document.body.append(renderer.canvas);

const battle = new Battle(wantedScale());
const step = createBodies(battle);
const { source } = Texture.from(drawAtlas());
const textures = Object.fromEntries(
  Object.entries(FRAMES).map(([name, frame]) => [name, new Texture({ source, frame: new Rectangle(...frame) })]),
) as Record<PictureName, Texture>;
const sprite = (name: PictureName, x: number, y: number, anchor: number | { x: number; y: number } = 0.5) =>
  Object.assign(new Sprite({ texture: textures[name], anchor }), { x, y });

// Two render groups: a camera move changes two matrices, and the still tiles cost nothing.
const stage = new Container();
const tiles = stage.addChild(new Container({ isRenderGroup: true }));
const actors = stage.addChild(new Container({ isRenderGroup: true }));
for (let cell = 0; cell < COLUMNS * ROWS; cell++) {
  const { x, y } = battle.centre(cell);
  tiles.addChild(sprite(battle.solid.has(cell) ? 'wall' : 'floor', x, y));
}
const bullets = battle.bullets.map(() => actors.addChild(sprite('bullet', 0, 0)));
const fighters = battle.fighters.map(() => {
  const box = actors.addChild(new Container());
  const parts = PARTS.map(({ picture, x, y }) => box.addChild(sprite(picture, x, y)));
  box.addChild(sprite('back', 0, BAR.y));
  return { box, parts, bar: box.addChild(sprite('fill', -BAR.width / 2, BAR.y, { x: 0, y: 0.5 })) };
});
const numbers = battle.numbers.map(() => {
  const box = actors.addChild(new Container());
  const digits = [-DIGIT_WIDTH, 0, DIGIT_WIDTH].map((x) => box.addChild(sprite('digit0', x, 0)));
  return { box, digits };
});

drive(() => {
  step();
  fighters.forEach(({ box, parts, bar }, i) => {
    const { x, y, health } = battle.fighters[i];
    box.position.set(x, y);
    for (let part = 0; part < parts.length; part++) parts[part].y = bob(battle.frame, i, part);
    bar.scale.x = health;
  });
  battle.bullets.forEach(({ x, y }, i) => {
    bullets[i].position.set(x, y);
  });
  battle.numbers.forEach(({ x, y, alpha, fresh, text }, i) => {
    const { box, digits } = numbers[i];
    box.position.set(x, y);
    box.alpha = alpha;
    if (fresh) {
      for (let place = 0; place < digits.length; place++) {
        digits[place].texture = place < text.length ? textures[`digit${Number(text[place])}`] : Texture.EMPTY;
      }
    }
  });
  const { x, y } = battle.fighters[0];
  tiles.position.set(Math.round(VIEW.width / 2 - x), Math.round(VIEW.height / 2 - y));
  actors.position.copyFrom(tiles.position);
  renderer.render(stage);
});
