import { cutFrame, type SpriteFrame } from '../engine/assets/SpriteFrame.ts';
import type { GlyphSet } from '../engine/index.ts';
import { Texture } from '../engine/render/Texture.ts';

const INK = '#2b1d40';

interface TestFrames {
  panel: SpriteFrame;
  gloob: SpriteFrame;
  tile: SpriteFrame;
  star: SpriteFrame;
  digits: GlyphSet;
}

function drawPage(pen: CanvasRenderingContext2D): void {
  pen.lineWidth = 5;
  pen.strokeStyle = INK;
  const form = (fill: string, path: () => void) => {
    pen.fillStyle = fill;
    pen.beginPath();
    path();
    pen.fill();
    pen.stroke();
  };
  form('#8d76d8', () => pen.roundRect(4, 4, 92, 92, 30));
  form('#3a2a5c', () => pen.roundRect(14, 14, 72, 72, 22));
  // Drawn as 100 x 100 with 10 empty units at the left and 20 at the top, which the page leaves out.
  form('#ffc64d', () => pen.ellipse(150, 40, 40, 36, 0, 0, 7));
  form('#fff', () => pen.ellipse(163, 36, 9, 12, 0, 0, 7));
  form('#fff', () => pen.ellipse(139, 36, 9, 12, 0, 0, 7));
  pen.fillStyle = '#95d561';
  pen.fillRect(200, 0, 64, 64);
  pen.fillStyle = '#62a94c';
  pen.fillRect(200, 0, 32, 32);
  form('#ff7d6e', () => {
    for (let i = 0; i < 10; i++) {
      const reach = i % 2 ? 20 : 44;
      pen.lineTo(350 + reach * Math.sin((i * Math.PI) / 5), 50 - reach * Math.cos((i * Math.PI) / 5));
    }
    pen.closePath();
  });
  pen.font = '700 48px sans-serif';
  pen.lineWidth = 7;
  pen.lineJoin = 'round';
  pen.fillStyle = '#fff';
  for (let digit = 0; digit < 10; digit++) {
    pen.strokeText(String(digit), 6 + digit * 48, 170);
    pen.fillText(String(digit), 6 + digit * 48, 170);
  }
}

/** Pictures drawn in code on one page, to look at the engine without the game's own. */
export function testFrames(): TestFrames {
  const source = new Texture(512, 512, drawPage);
  const cut = (name: string, entry: object) =>
    cutFrame(name, { type: 'frame', page: 'test', ...entry } as never, source);
  return {
    panel: cut('panel', { rect: [0, 0, 100, 100], size: [100, 100], border: [36, 36, 36, 36] }),
    gloob: cut('gloob', { rect: [106, 0, 90, 80], size: [100, 100], offset: [10, 20] }),
    tile: cut('tile', { rect: [200, 0, 64, 64], size: [64, 64] }),
    star: cut('star', { rect: [300, 0, 100, 100], size: [100, 100] }),
    digits: {
      size: 48,
      margin: 6,
      frames: Object.fromEntries(
        Array.from({ length: 10 }, (_, digit) => [
          digit,
          cut(`digit${digit}`, { rect: [digit * 48, 125, 44, 54], size: [44, 54] }),
        ]),
      ),
    },
  };
}
