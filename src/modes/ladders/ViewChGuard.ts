import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ChGuardData } from '../../base/tables/challenges.ts';
import type { Run } from '../../battle/director/Run.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { LadderScreen } from './LadderScreen.ts';

const DEVELOPER_LEVEL = -1;

/** The Night Watch: each level defends a building against waves, and pays pieces of heroes by chance. */
export class ViewChGuard extends LadderScreen {
  protected readonly mode = GD.ChallengeType.Guard;
  protected readonly levelText = 'lb_ch_guard_lv';

  protected get cleared(): number {
    return GRecord.getChGuardLv();
  }

  protected override get playedId(): number {
    return ServerTool.isGM ? DEVELOPER_LEVEL : this.curId;
  }

  protected levelOf(id: number): ChGuardData | null {
    return DBManager.getChGuardData(id);
  }

  protected override sweep(run: Run): void {
    GViewTop.forceCheckCheat(() => super.sweep(run));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChGuard: ViewChGuard;
  }
}
