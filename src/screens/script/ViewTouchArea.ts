import { AD } from '../../base/define/AD.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { openOnce } from './openOnce.ts';
import { TouchGuide } from './TouchGuide.ts';

/** Shows the player what to press next. The event script closes it. */
export class ViewTouchArea extends TouchGuide {
  private static s_instance: ViewTouchArea | null = null;

  /** Points the open view at another node, or opens one. `lost` is called if the node cannot be found. */
  static showTouch(path: string, count?: number, lost?: () => void): void {
    openOnce(
      AD.CptName.ViewTouchArea,
      () => ViewTouchArea.s_instance,
      (view) => view.initViewTouchArea(path, count, lost),
      lost,
    );
  }

  initViewTouchArea(path: string, count = 5, lost?: () => void): void {
    ViewTouchArea.s_instance = this;
    this.pointTo(path, count, lost);
  }

  protected override onDestroy(): void {
    if (ViewTouchArea.s_instance === this) ViewTouchArea.s_instance = null;
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewTouchArea: ViewTouchArea;
  }
}
