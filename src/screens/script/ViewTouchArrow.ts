import { AD } from '../../base/define/AD.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { afterNextTouch } from './afterNextTouch.ts';
import { openOnce } from './openOnce.ts';
import { TouchGuide } from './TouchGuide.ts';

/** Like `ViewTouchArea`, but it closes itself after the next touch. */
export class ViewTouchArrow extends TouchGuide {
  private static s_instance: ViewTouchArrow | null = null;
  private stopWaiting = () => {};

  static showTouchArrow(path: string, count?: number): void {
    openOnce(
      AD.CptName.ViewTouchArrow,
      () => ViewTouchArrow.s_instance,
      (view) => view.initViewTouchArrow(path, count),
    );
  }

  initViewTouchArrow(path: string, count = 5): void {
    ViewTouchArrow.s_instance = this;
    this.pointTo(path, count);
  }

  protected override start(): void {
    this.stopWaiting = afterNextTouch(() => this.node.destroy());
  }

  protected override onDestroy(): void {
    this.stopWaiting();
    if (ViewTouchArrow.s_instance === this) ViewTouchArrow.s_instance = null;
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewTouchArrow: ViewTouchArrow;
  }
}
