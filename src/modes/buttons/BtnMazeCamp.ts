import { AD } from '../../base/define/AD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { game, heroMgr } from '../../battle/running.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Switches auto-move in a maze on and off, and counts its time down. */
export class BtnMazeCamp extends CptButton {
  time!: Label;
  /** Makes way for the time. */
  caption!: Node;

  protected override update(): void {
    const seconds = heroMgr?.autoMove ? GRecord.getCampMaze() : 0;
    this.time.text = seconds > 0 ? JSTools.secondToMC(seconds) : '';
    this.caption.active = seconds <= 0;
  }

  override onClick(): void {
    if (heroMgr.autoMove) {
      heroMgr.autoMove = false;
      if (game.run) game.run.continuousMaze = -1;
      heroMgr.stopMove();
    } else if (GRecord.getCampMaze() > 0) {
      heroMgr.autoMove = true;
    } else {
      GViewTop.loadView(AD.CptName.ViewMazeCamp);
    }
  }
}
