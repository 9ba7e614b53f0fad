import { Component } from '../../engine/index.ts';
import { playFightSound } from './playFightSound.ts';

/** Plays a sound each time its effect shows. Many effects in the same moment play it once. */
export class EffectSound extends Component {
  sound = '';

  protected override onEnable(): void {
    playFightSound(this.sound);
  }
}
