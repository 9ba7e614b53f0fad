import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';

/** A screen of the new-server event. It refreshes when it starts and at midnight, and closes when the event ends. */
export abstract class NewServerScreen extends GameScreen {
  protected abstract refresh(): void;

  protected override beforeStart(): void {
    super.beforeStart();
    this.subscribe(GD.OnMessage.DayChange, this.onDayChange);
    this.onDayChange();
  }

  protected onDayChange(): void {
    if (GRecord.checkNewServerActivityFinished()) this.node.destroy();
    else this.refresh();
  }
}
