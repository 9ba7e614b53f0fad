// eviction.html draws one picture of the game's atlas pages on a clock that the browser test moves.
import {
  AssetType,
  assets,
  createBrowserPlatform,
  decodedPageBytes,
  instantiate,
  openScreen,
  Sprite,
} from '../engine/index.ts';
import { startGame } from './startGame.ts';

const FRAME = 'texture/ui/room/hearth';

const canvas = document.querySelector('canvas') as HTMLCanvasElement;
const { engine, platform, play } = startGame(createBrowserPlatform(canvas, {}).assets, { canvas });
await openScreen();
const bundle = await assets.loadBundle('game');

const eviction = {
  load: async () => void (await bundle.load(FRAME, AssetType.Frame)),
  show: () => void engine.scene.addChild(instantiate(<node x={360} y={640} children={<Sprite frame={FRAME} />} />)),
  hide: () => engine.scene.destroyChildren(),
  /** Lets so many seconds pass, and returns the bytes that decoded pages take then. */
  async wait(seconds: number): Promise<number> {
    for (let left = seconds; left >= 0; left--) {
      await play(1 / 60);
      platform.advance(1000);
    }
    return decodedPageBytes();
  },
};

declare global {
  interface Window {
    eviction: typeof eviction;
  }
}
window.eviction = eviction;
