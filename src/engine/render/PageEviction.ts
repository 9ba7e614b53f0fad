import { AtlasPage, residentPages } from '../assets/AtlasPage.ts';
import type { Engine, System } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';

/** Milliseconds between two checks. */
const INTERVAL = 2000;

/** A page is evicted after so many checks without use, or after the smaller number while the budget is exceeded. */
const IDLE_CHECKS = 15;
const IDLE_CHECKS_OVER_BUDGET = 2;
const BUDGET_BYTES = 120e6;

/** The memory that the decoded atlas pages take now. */
export const decodedPageBytes = (): number => [...residentPages.values()].reduce((sum, { bytes }) => sum + bytes, 0);

/** Evicts the pixels of atlas pages that the scene has not drawn with for a while; all together would fill a phone. */
export class PageEviction implements System {
  private lastCheck = 0;

  constructor(private readonly engine: Engine) {}

  /** Runs after the screen has drawn, so that every picture that shows has been painted. */
  draw(): void {
    const now = this.engine.platform.now();
    if (Math.abs(now - this.lastCheck) < INTERVAL) return;
    this.lastCheck = now;
    for (const page of residentPages.values()) page.idleChecks++;
    markUsed(this.engine.scene);
    const longestIdleFirst = [...residentPages.values()].sort((a, b) => b.idleChecks - a.idleChecks);
    for (const page of longestIdleFirst) {
      if (page.idleChecks >= (decodedPageBytes() > BUDGET_BYTES ? IDLE_CHECKS_OVER_BUDGET : IDLE_CHECKS)) page.evict();
    }
  }
}

// Hidden nodes count too: the paused world comes back from one frame to the next.
function markUsed({ picture, children }: Node): void {
  if (picture?.texture) AtlasPage.of(picture.texture)?.markDrawn();
  for (const child of children) markUsed(child);
}
