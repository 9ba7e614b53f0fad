import { arrangeNow, type Node } from '../../engine/index.ts';

/** Makes a scrolling list no taller than its rows, so that a short list makes a short panel. */
export function shrinkToContent(list: Node, content: Node): void {
  arrangeNow();
  list.height = Math.min(list.height, content.height);
  content.y = list.height / 2;
}
