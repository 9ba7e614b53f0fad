import { Component, Label } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';

/** Writes the player's number once; it is -1 before the login. */
export class CptUid extends Component {
  protected override start(): void {
    const label = this.getComponent(Label);
    if (label) label.text = String(ServerTool.uid);
  }
}
