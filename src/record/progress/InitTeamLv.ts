import { Component, Label } from '../../engine/index.ts';
import { getUserLv } from './level.ts';

/** Writes the player's level into the label on its node. */
export class InitTeamLv extends Component {
  protected override start(): void {
    const label = this.getComponent(Label);
    if (label) label.text = String(getUserLv());
  }
}
