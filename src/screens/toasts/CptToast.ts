import { GD } from '../../base/define/GD.ts';
import { Component, type Label, type Node, tween } from '../../engine/index.ts';

/** A text that shows by itself for a moment. */
export interface ToastData {
  sContent: string;
  toastTime: GD.ToastTime;
}

const { Short, Medium, Long, MoreLong } = GD.ToastTime;
const STAY: Readonly<Record<number, number>> = { [Short]: 1, [Medium]: 2, [Long]: 3, [MoreLong]: 5 };

/** Unfolds what floats over the game, leaves it there for so many seconds, and takes it away. */
export function showAndVanish(node: Node, stay: number): void {
  node.scaleY = 0;
  tween(node)
    .to(0.2, { scaleY: 1 })
    .delay(stay)
    .to(0.5, { opacity: 0 })
    .call(() => node.destroy())
    .start();
}

export class CptToast extends Component {
  m_lbContent!: Label;

  initCptToast({ sContent, toastTime }: ToastData): void {
    this.m_lbContent.text = sContent;
    showAndVanish(this.node, this.getRealStayTime(toastTime));
  }

  /** How many seconds it can be read. */
  getRealStayTime(time: GD.ToastTime): number {
    return STAY[time] ?? 0;
  }
}
