import { Component, type ContactListener } from '../../engine/index.ts';
import type { CptVeskScript } from '../../scripts/CptVeskScript.ts';

/** A trigger on a map: when the team's leader touches it, the event that is named like its node starts. */
export class AreaScript extends Component implements ContactListener {
  private veskScript: CptVeskScript | null = null;

  initScript(runner: CptVeskScript): void {
    this.veskScript = runner;
  }

  onBeginContact(): void {
    this.veskScript?.callEvent(this.node.name);
  }
}
