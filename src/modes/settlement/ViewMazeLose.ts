import { GD } from '../../base/define/GD.ts';
import { game } from '../../battle/running.ts';
import { type Node, tween } from '../../engine/index.ts';
import { AFUtils } from '../../online/AFUtils.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { SettlementScreen } from './SettlementScreen.ts';
import { reportDefeat, settleDefeat } from './settle.ts';

const DELAY = 1;
const FADE_SECONDS = 0.5;
/** The last step of the start funnel. */
const TUTORIAL_FINISHED = 12;

/** The defeat of a maze run, with what the player keeps. The tutorial's maze ends with its story instead. */
export class ViewMazeLose extends SettlementScreen {
  protected override readonly view = GD.View.ViewMazeLose;

  story!: Node;

  initViewMazeLose(run = game.run!): void {
    const release = this.enter(DELAY, GD.SoundName.Lose, run);
    const done = () => {
      this.nContinue.active = true;
      release();
    };
    const drops = settleDefeat(run);
    if (GRecord.funcIsUnlock(GD.FuncId.Map)) {
      this.reveal(drops, DELAY, done);
      reportDefeat(run, drops);
    } else {
      this.tellStory(done);
    }
  }

  private tellStory(done: () => void): void {
    this.heading.active = false;
    this.panel.active = false;
    this.story.active = true;
    this.story.opacity = 0;
    tween(this.story).delay(DELAY).to(FADE_SECONDS, { opacity: 255 }, 'quadOut').delay(FADE_SECONDS).call(done).start();
    TDUtils.funnelStart(TUTORIAL_FINISHED);
    AFUtils.tutorialCompletion();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMazeLose: ViewMazeLose;
  }
}
