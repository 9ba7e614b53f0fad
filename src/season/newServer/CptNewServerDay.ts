import { DictManager } from '../../base/data/DictManager.ts';
import { Component, type Label, type Node, type Toggle } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isBountyReady } from '../../record/season/newServerRewards.ts';
import { bountiesOfDay } from './bountyRules.ts';

const LOCKED_OPACITY = 150;

/** The tab of one day of bounties. It is locked until that day. */
export class CptNewServerDay extends Component {
  day = 0;
  toggle!: Toggle;
  label!: Label;
  lock!: Node;
  dot!: Node;

  refresh(selectedDay: number): void {
    const isOpen = this.day <= GRecord.getNewServerDay();
    this.label.text = DictManager.getFormatString('lb_the_day', this.day + 1);
    this.label.node.opacity = isOpen ? 255 : LOCKED_OPACITY;
    this.lock.active = !isOpen;
    this.toggle.interactable = isOpen;
    this.dot.active = isOpen && bountiesOfDay(this.day).some(isBountyReady);
    if (this.day === selectedDay) this.toggle.isChecked = true;
  }
}
