import { DictManager } from '../../base/data/DictManager.ts';
import { randomInt } from '../../base/utils/tools/random.ts';
import { Component, stopTweens, tween } from '../../engine/index.ts';
import type { Balloon } from './Balloon.ts';

const LINES = 10;
const SECONDS = 0.2;
/** Once it has been read, the line pales so that the fight behind it shows through. */
const READ_SECONDS = 1.4;
const PALE = 90;

/** The line that a hero says when it falls. */
export class HeroTalk extends Component {
  balloon!: Balloon;

  show(): void {
    const { node } = this;
    node.active = true;
    node.scale = 0;
    node.opacity = 255;
    this.balloon.say(DictManager.getString(`hero_death_${randomInt(0, LINES - 1)}`));
    stopTweens(node);
    tween(node).to(SECONDS, { scale: 1 }, 'backOut').delay(READ_SECONDS).to(SECONDS, { opacity: PALE }).start();
  }

  hide(): void {
    const { node } = this;
    node.scale = 1;
    stopTweens(node);
    tween(node).to(SECONDS, { scale: 0 }, 'backIn').set({ active: false }).start();
  }

  cut(): void {
    stopTweens(this.node);
    this.node.active = false;
  }
}
