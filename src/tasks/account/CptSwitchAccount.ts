import { Component, type Label, type Node } from '../../engine/index.ts';

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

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
    this.timeLb.text = `${twoDigits(seconds / 3600)}:${twoDigits((seconds / 60) % 60)}`;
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
