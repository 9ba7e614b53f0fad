import { Component, Label } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';

/** Writes the player's id once. Offline there is none, and the label stays empty. */
export class CptUid extends Component {
  protected override start(): void {
    const label = this.getComponent(Label);
    if (label) label.text = ServerTool.uid < 0 ? '' : String(ServerTool.uid);
  }
}
