import { JSTools } from '../../base/utils/JSTools.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';

/** The card of a save slot. */
export class CptSwitchAccount extends Component {
  userLvLb!: Label;
  powerLb!: Label;
  timeLb!: Label;
  loginLb!: Label;
  /** Marks the slot that a switch leads to. */
  selectNode!: Node;
  /** Marks the slot in use. */
  tickNode!: Node;

  setLv(level: number): void {
    this.userLvLb.text = String(level);
  }

  setPower(power: number): void {
    this.powerLb.text = String(power);
  }

  setTime(seconds: number): void {
    const [hours, minutes] = JSTools.secondToChHMC(seconds);
    this.timeLb.text = `${hours}:${minutes}`;
  }

  /** A date tag is written like 20240105. */
  setLogin(dateTag: number): void {
    const date = [dateTag / 10_000, (dateTag / 100) % 100, dateTag % 100].map(Math.floor);
    this.loginLb.text = dateTag > 0 ? date.join('.') : '-';
  }

  setSelected(isSelected: boolean): void {
    this.selectNode.active = isSelected;
  }

  setCurAccount(isCurrent: boolean): void {
    this.tickNode.active = isCurrent;
  }
}
