import { type Node, type Tween, tween } from '../../engine/index.ts';

const SECONDS = 0.2;

/** The entrance of a result screen: first its title, then its panel. The caller adds what follows, and starts it. */
export function growIn(title: Node, panel: Node): Tween<Node> {
  title.scale = 0;
  panel.scale = 0;
  tween(title).to(SECONDS, { scale: 1 }, 'backOut').start();
  return tween(panel).delay(SECONDS).to(SECONDS, { scale: 1 }, 'quadOut');
}
