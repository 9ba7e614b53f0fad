import { GMusic } from '../../base/audio/GMusic.ts';
import { GD } from '../../base/define/GD.ts';
import { visualRandomInt } from '../../battle/particles/visualRandom.ts';
import { Component, engine, type Node, stopTweens, tween } from '../../engine/index.ts';
import type { OfferSlot } from './OfferSlot.ts';

const STEP_SECONDS = 0.2;
const FADE_SECONDS = 0.25;
const IDLE_LIGHT = 150;
const DUSK = 130;
/** The curtain ends behind the panel, this far above the lower edge of the screen. */
const CURTAIN_GAP = 380;
/** How far the hem hangs below the cloth. */
export const HEM = 60;

/** The room of a pub: the row of offers, the lamp that chooses among them, and the curtain behind which they change. */
export class PubStage extends Component {
  row!: Node;
  lamp!: Node;
  light!: Node;
  /** Darkens the room while the lamp chooses. */
  dusk!: Node;
  curtain!: Node;

  protected override onLoad(): void {
    this.light.opacity = IDLE_LIGHT;
  }

  /** Lets the lamp hop over the standing offers, ever slower, until it rests on `standing[drawn]`. */
  choose(standing: readonly OfferSlot[], drawn: number, done: () => void): void {
    const { length } = standing;
    const steps = length === 1 ? 1 : visualRandomInt(3 * length, 3 * length + 3);
    let left = steps;
    const hop = (share: number) => {
      const before = left;
      left = Math.round(steps * (1 - share));
      const place = (left + drawn) % length;
      this.lamp.x = standing[place].node.x;
      // Each place has its own note of a chord.
      if (left < before) GMusic.playSE(GD.SoundName.Slots, 1 + place / 4);
    };
    this.fade(255, DUSK);
    stopTweens(this.lamp);
    tween(this.lamp)
      .to(STEP_SECONDS * steps, {}, { easing: 'quadOut', onUpdate: hop })
      .call(done)
      .start();
  }

  /** Brings the lamp back to the middle and the room back to light. */
  rest(): void {
    this.fade(IDLE_LIGHT, 0);
    tween(this.lamp).to(FADE_SECONDS, { x: 0 }, 'quadOut').start();
  }

  /** Lowers the curtain, calls `change` behind it, and raises it as the new offers come in. */
  changeOffers(slots: readonly OfferSlot[], change: () => void, done: () => void): void {
    const { curtain } = this;
    curtain.height = engine.visibleSize.height - CURTAIN_GAP;
    const raised = curtain.height + HEM;
    curtain.y = raised;
    curtain.active = true;
    GMusic.playSE(GD.SoundName.Win);
    tween(curtain)
      .to(0.7, { y: 0 }, 'circOut')
      .delay(0.2)
      .call(() => {
        change();
        this.walkIn(slots);
      })
      .to(0.7, { y: raised }, 'circIn')
      .call(() => {
        curtain.active = false;
        done();
      })
      .start();
  }

  private walkIn(slots: readonly OfferSlot[]): void {
    const playAll = (clip: string) => {
      for (const slot of slots) slot.playAnim(clip, true);
    };
    playAll(GD.RoleAnimName.Move);
    stopTweens(this.row);
    this.row.x = -engine.visibleSize.width;
    tween(this.row)
      .delay(0.3)
      .to(1.5, { x: 0 }, 'sineOut')
      .call(() => playAll(GD.RoleAnimName.Idle))
      .start();
  }

  private fade(light: number, dusk: number): void {
    for (const node of [this.light, this.dusk]) stopTweens(node);
    tween(this.light).to(FADE_SECONDS, { opacity: light }).start();
    tween(this.dusk).to(FADE_SECONDS, { opacity: dusk }).start();
  }
}
