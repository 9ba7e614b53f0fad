import type { Node } from '../core/Node.ts';
import { NodeEvent } from '../core/Transform.ts';
import { cameras } from './Camera.ts';

/** Whoever goes or turns farther in one step has jumped there. */
const JUMP = 100;
const SPIN = 60;

interface Move {
  node: Node;
  x: number;
  y: number;
  angle: number;
}

/**
 * Shows what moves on its way from one step to the next, for displays with more pictures than there are steps. At 144
 * pictures a second each step would else be seen two times, then three times, which looks like trembling.
 */
export class Motion {
  /** First where nodes stood before the last step, then how far it has moved those that it did. */
  private moves: Move[] = [];
  private isMeasured = true;

  /** A step begins; without a scene it is shown as it is. */
  begin(scene: Node | null): void {
    this.moves = [];
    this.isMeasured = scene === null;
    if (scene) this.note(scene);
  }

  /** Calls `draw` with everything at a share of the last step's way, 0 to 1. */
  at(share: number, draw: () => void): void {
    if (!this.isMeasured) this.measure();
    const back = share - 1;
    if (back === 0 || this.moves.length === 0) {
      draw();
      return;
    }
    const places = this.moves.map(({ node }) => ({ x: node.x, y: node.y, angle: node.angle }));
    for (const { node, x, y, angle } of this.moves) {
      node.displace(node.x + x * back, node.y + y * back, node.angle + angle * back);
    }
    cameras().aim();
    try {
      draw();
    } finally {
      for (const [index, { x, y, angle }] of places.entries()) this.moves[index].node.displace(x, y, angle);
      cameras().aim();
    }
  }

  private note(node: Node): void {
    const { x, y, angle, children } = node;
    // Particles that stay behind take part in the moves of such a node, once a step.
    if (!node.hasListener(NodeEvent.Moved)) this.moves.push({ node, x, y, angle });
    for (const child of children) if (child.active) this.note(child);
  }

  private measure(): void {
    this.isMeasured = true;
    this.moves = this.moves.filter((move) => {
      const { node } = move;
      move.x = node.x - move.x;
      move.y = node.y - move.y;
      move.angle = node.angle - move.angle;
      const way = Math.abs(move.x) + Math.abs(move.y);
      return (way > 0 || move.angle !== 0) && way < JUMP && Math.abs(move.angle) < SPIN;
    });
  }
}
