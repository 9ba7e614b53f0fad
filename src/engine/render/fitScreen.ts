import { DESIGN_SIZE } from '../core/Engine.ts';
import type { Rect, Size } from '../core/geometry.ts';

/** The most that is shown of the world around the design canvas: as wide as a tablet, as high as the longest phone. */
const MOST: Size = { width: 960, height: 1680 };

/** Where in the window the game is drawn, in the window's pixels from its upper left corner, and how much it shows. */
export interface ScreenFit extends Rect {
  visible: Size;
}

/** Shows the whole design canvas as large as it can, and around it as much as the window's shape allows. */
export function fitScreen(window: Size): ScreenFit {
  const scale = Math.min(window.width / DESIGN_SIZE.width, window.height / DESIGN_SIZE.height);
  const visible = {
    width: Math.min(Math.round(window.width / scale), MOST.width),
    height: Math.min(Math.round(window.height / scale), MOST.height),
  };
  const width = Math.min(visible.width * scale, window.width);
  const height = Math.min(visible.height * scale, window.height);
  return { visible, x: (window.width - width) / 2, y: (window.height - height) / 2, width, height };
}
