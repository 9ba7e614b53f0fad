import { GD } from '../../base/define/GD.ts';
import { Component, type Node, type NumberLabel, tween } from '../../engine/index.ts';

const COUNT_SECONDS = 1;

/** A popup that counts the team's power from its old value to the new one. */
export class CptPowerChange extends Component {
  m_ndTagUp!: Node;
  m_ndTagDown!: Node;
  m_lbPower!: NumberLabel;
  m_lbChange!: NumberLabel;

  private m_bUp = false;
  private target = 0;
  private shown = 0;

  /** The power that the popup shows; beside it stands what is still missing to the new one. */
  get m_iPower(): number {
    return this.shown;
  }

  set m_iPower(power: number) {
    this.shown = power;
    this.m_lbPower.text = String(Math.round(power));
    const missing = Math.round(Math.abs(this.target - power));
    this.m_lbChange.text = `${this.m_bUp ? '+' : '-'}${missing}`;
    this.m_lbChange.node.active = missing > 0;
  }

  initCptPowerChange(before: number, now: number): void {
    const { node } = this;
    this.m_bUp = now > before;
    this.target = now;
    this.m_iPower = before;
    this.m_lbChange.color = this.m_bUp ? GD.Color.GreenChar : GD.Color.RedChar;
    this.m_ndTagUp.active = this.m_bUp;
    this.m_ndTagDown.active = !this.m_bUp;
    tween<CptPowerChange>(this).to(COUNT_SECONDS, { m_iPower: now }).start();
    node.scaleY = 0;
    tween(node)
      .to(0.2, { scaleY: 1 })
      .delay(COUNT_SECONDS)
      .to(0.5, { opacity: 0 })
      .call(() => node.destroy())
      .start();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptPowerChange: CptPowerChange;
  }
}
