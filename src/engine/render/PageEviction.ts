import { AtlasPage, residentPages } from '../assets/AtlasPage.ts';
import type { Engine, System } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';

/** Milliseconds between two checks. */
const INTERVAL = 2000;

/** A page is evicted after so many checks without use, or after the smaller number while the budget is exceeded. */
const IDLE_CHECKS = 15;
const IDLE_CHECKS_OVER_BUDGET = 2;
const BUDGET_BYTES = 120e6;

const NODES_PER_FRAME = 100;

/** The memory that the decoded atlas pages take now. */
export const decodedPageBytes = (): number => [...residentPages.values()].reduce((sum, { bytes }) => sum + bytes, 0);

/** Evicts the pixels of atlas pages that the scene has not drawn with for a while; all together would fill a phone. */
export class PageEviction implements System {
  private lastCheck = 0;
  private running: Generator | null = null;

  constructor(private readonly engine: Engine) {}

  /** Runs after the screen has drawn, so that every picture that shows has been painted. */
  draw(): void {
    if (this.running?.next().done === false) return;
    const now = this.engine.platform.now();
    const isDue = Math.abs(now - this.lastCheck) >= INTERVAL;
    this.running = isDue ? check(this.engine.scene) : null;
    if (isDue) this.lastCheck = now;
  }
}

/** Each `yield` waits for the next frame. Freeing one page takes milliseconds, and so does a walk through a large map. */
function* check(scene: Node): Generator {
  for (const page of residentPages.values()) page.idleChecks++;
  for (const page of yield* pagesIn(scene)) {
    page.markDrawn();
    yield;
  }
  const longestIdleFirst = [...residentPages.values()].sort((a, b) => b.idleChecks - a.idleChecks);
  for (const page of longestIdleFirst) {
    if (page.idleChecks < (decodedPageBytes() > BUDGET_BYTES ? IDLE_CHECKS_OVER_BUDGET : IDLE_CHECKS)) continue;
    page.evict();
    yield;
  }
}

// Hidden nodes count too: the paused world comes back from one frame to the next.
function* pagesIn(scene: Node): Generator<void, Set<AtlasPage>> {
  const pages = new Set<AtlasPage>();
  const nodes = [scene];
  for (let i = 0; i < nodes.length; i++) {
    const { picture, children } = nodes[i];
    const page = picture?.texture && AtlasPage.of(picture.texture);
    if (page) pages.add(page);
    for (const child of children) nodes.push(child);
    if ((i + 1) % NODES_PER_FRAME === 0) yield;
  }
  return pages;
}
