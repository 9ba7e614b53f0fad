import { AD } from '../../base/define/AD.ts';
import { openOnce } from './openOnce.ts';
import { TouchGuide } from './TouchGuide.ts';

/** Shows the player what to press next. The event script closes it. */
export class ViewTouchArea extends TouchGuide {
  private static s_instance: ViewTouchArea | null = null;

  /** Moves the one that is open to another node, or opens one. */
  static showTouch(path: string, count?: number): void {
    openOnce(
      AD.CptName.ViewTouchArea,
      () => ViewTouchArea.s_instance,
      (view) => view.initViewTouchArea(path, count),
    );
  }

  initViewTouchArea(path: string, count = 5): void {
    ViewTouchArea.s_instance = this;
    this.pointTo(path, count);
  }

  protected override onDestroy(): void {
    if (ViewTouchArea.s_instance === this) ViewTouchArea.s_instance = null;
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewTouchArea: ViewTouchArea;
  }
}
