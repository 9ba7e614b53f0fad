import { GD } from '../../base/define/GD.ts';
import { Component, engine, type Label, type Node, tween } from '../../engine/index.ts';

/** An entry of the toast queue. */
export interface ToastData {
  sContent: string;
  toastTime: GD.ToastTime;
}

const { Short, Medium, Long, MoreLong } = GD.ToastTime;
const STAY: Readonly<Record<number, number>> = { [Short]: 1, [Medium]: 2, [Long]: 3, [MoreLong]: 5 };

/** Unfolds a toast, keeps it for `stay` seconds, then fades and destroys it, in real time whatever the game's speed. */
export function showAndVanish(node: Node, stay: number): void {
  const second = engine.timeScale || 1;
  node.scaleY = 0;
  tween(node)
    .to(0.2 * second, { scaleY: 1 })
    .delay(stay * second)
    .to(0.5 * second, { opacity: 0 })
    .call(() => node.destroy())
    .start();
}

export class CptToast extends Component {
  m_lbContent!: Label;

  initCptToast({ sContent, toastTime }: ToastData): void {
    this.m_lbContent.text = sContent;
    showAndVanish(this.node, this.getRealStayTime(toastTime));
  }

  /** The seconds for which it stays fully visible. */
  getRealStayTime(time: GD.ToastTime): number {
    return STAY[time] ?? 0;
  }
}
