import { DictManager } from '../../base/data/DictManager.ts';
import { randomInt } from '../../base/utils/tools/random.ts';
import { Component, stopTweens, tween } from '../../engine/index.ts';
import type { Balloon } from './Balloon.ts';

const LINES = 10;
const SECONDS = 0.2;

/** The line that a hero says when it falls. */
export class HeroTalk extends Component {
  balloon!: Balloon;

  show(): void {
    const { node } = this;
    node.active = true;
    node.scale = 0;
    this.balloon.say(DictManager.getString(`hero_death_${randomInt(0, LINES - 1)}`));
    stopTweens(node);
    tween(node).to(SECONDS, { scale: 1 }, 'backOut').start();
  }

  hide(): void {
    const { node } = this;
    node.scale = 1;
    stopTweens(node);
    tween(node).to(SECONDS, { scale: 0 }, 'backIn').set({ active: false }).start();
  }
}
