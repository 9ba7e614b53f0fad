import { Component, Label } from '../../engine/index.ts';
import { ports } from '../ports.ts';

/** Writes the player's number once; it is -1 before the login. */
export class CptUid extends Component {
  protected override start(): void {
    const label = this.getComponent(Label);
    if (label) label.text = String(ports.ServerTool.uid);
  }
}
