import { DictManager } from '../../base/data/DictManager.ts';
import { Component, Label } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { writeOneLine } from '../../screens/kit/index.ts';

/** Keeps the player's name on the label of its node, through renames and account binding. */
export class OwnName extends Component {
  private shown = '';

  protected override update(): void {
    const name = ServerTool.nickname || DictManager.getString('lb_no_name');
    const label = this.getComponent(Label);
    if (name === this.shown || !label) return;
    this.shown = name;
    writeOneLine(label, name);
  }
}
