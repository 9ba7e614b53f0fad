import { Component } from '../core/Component.ts';
import { engine, type System } from '../core/Engine.ts';
import { reportError } from '../core/report.ts';

/** In which order things are arranged: a size may depend on what is inside, then a place on what is around. */
export const Turn = { Contents: 0, Edges: 1, Scrolling: 2 } as const;

/** A component that places or sizes nodes, once before each picture for which something about them has changed. */
export abstract class Arranger extends Component {
  /** @internal A value of `Turn`. */
  abstract readonly turn: number;

  /** @internal */
  abstract arrange(): void;

  /** @internal Has it arranged before the next picture. */
  change(): void {
    if (this.isRunning) arrangement().add(this);
  }

  protected override onEnable(): void {
    this.change();
  }
}

/** Nodes that chase each other in a circle are left alone after so many rounds. */
const MOST_ROUNDS = 50;

function depthOf({ node }: Arranger): number {
  let depth = 0;
  for (let above = node.parent; above; above = above.parent) depth++;
  return depth;
}

class Arrangement implements System {
  private readonly waiting = new Set<Arranger>();
  private arranging = false;

  add(arranger: Arranger): void {
    this.waiting.add(arranger);
  }

  arrange(): void {
    if (this.waiting.size === 0 || this.arranging) return;
    this.arranging = true;
    for (let round = 0; this.waiting.size > 0; round++) {
      if (round === MOST_ROUNDS) {
        const names = [...this.waiting].map(({ node }) => node.name).join(', ');
        this.waiting.clear();
        reportError(new Error(`Layouts that depend on each other do not come to rest: ${names}`));
      }
      for (const arranger of this.next()) {
        this.waiting.delete(arranger);
        try {
          if (arranger.isRunning) arranger.arrange();
        } catch (error) {
          reportError(error);
        }
      }
    }
    this.arranging = false;
  }

  /** All of the first turn that is due: contents from the innermost outwards, the others from the outermost inwards. */
  private next(): Arranger[] {
    const all = [...this.waiting];
    const turn = Math.min(...all.map((arranger) => arranger.turn));
    const due = all.filter((arranger) => arranger.turn === turn);
    if (due.length === 1) return due;
    const direction = turn === Turn.Contents ? -1 : 1;
    const depths = new Map(due.map((arranger) => [arranger, depthOf(arranger) * direction]));
    return due.sort((a, b) => (depths.get(a) ?? 0) - (depths.get(b) ?? 0));
  }
}

const arrangement = (): Arrangement => engine.system(Arrangement);

/** Arranges now what would be arranged before the next picture, for code that goes on to read sizes and places. */
export const arrangeNow = (): void => arrangement().arrange();
