import { Component, type Label } from '../../engine/index.ts';

/** The sign between the tracks that tells which player level a row needs. */
export class CptTalLv extends Component {
  level!: Label;

  initCptTalLv(level: number): void {
    this.level.text = String(level);
  }
}
