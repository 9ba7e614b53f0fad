import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import {
  AssetType,
  assets,
  instantiate,
  isValid,
  Label,
  type Node,
  type Prefab,
  toScreen,
} from '../../engine/index.ts';
import { GameScreen } from '../GameScreen.ts';
import { GAP } from '../kit/style.ts';
import { CptToast, showAndVanish, type ToastData } from '../toasts/CptToast.ts';
import { ViewLayers } from './ViewLayers.ts';

export const TOAST = 'prefab/ui/CptToast';
const FIRST_TOAST = 'prefab/toast';

/** The toasts of the UI root. */
export abstract class ViewToasts extends ViewLayers {
  m_arrToastData: ToastData[] = [];
  m_pfToast: Prefab | null = null;
  /** Whether a toast is being created. */
  m_bIsAddToast = false;

  static override get instance(): ViewToasts | null {
    return ViewLayers.s_instance as ViewToasts | null;
  }

  /** Queues a toast. */
  static showToast(text: string, toastTime: GD.ToastTime = GD.ToastTime.Short, isForDebug = false): void {
    if (!isForDebug || GD.Debug) ViewToasts.instance?.m_arrToastData.push({ sContent: text, toastTime });
  }

  /** The same with a text of the dictionary. */
  static showDictToast(key: string, toastTime?: GD.ToastTime, isForDebug?: boolean): void {
    ViewToasts.showToast(DictManager.getString(key), toastTime, isForDebug);
  }

  /** Shows a toast at once, with the prefab of the launch scenes. */
  static showPreToast(text: string): void {
    CCTools.loadRes(AD.BundleName.Load, FIRST_TOAST, AssetType.Prefab, (prefab) => {
      const layer = ViewToasts.instance?.m_ndToast;
      if (!isValid(layer)) return;
      const toast = instantiate(prefab);
      const label = toast.getComponentInChildren(Label);
      if (label) label.text = text;
      layer.addChild(toast);
      showAndVanish(toast, 3);
    });
  }

  protected override update(): void {
    super.update();
    this.runToast();
    this.makeWay();
  }

  /** Toasts stand clear of the title of the front window. What a result brings it lists itself. */
  private makeWay(): void {
    const { m_ndToast: toasts, m_ndGetResToast: gains } = this;
    const front = this.gameUI.children.findLast(isValid);
    gains.opacity = front?.getComponent(GameScreen)?.listsGains ? 0 : 255;
    const title = front?.find('title');
    toasts.y = title && toasts.children.length > 0 ? this.wayAround(title) : 0;
  }

  /** How far the column of toasts has to move: up where it would begin on the title, or else down as it grows. */
  private wayAround(title: Node): number {
    const { m_ndToast: toasts } = this;
    const home = toasts.parent?.worldPosition.y ?? 0;
    const [bottom, top] = [0, 1].map((end) => toScreen(title, 0, title.rect.y + end * title.height).y);
    if (top <= home) return 0;
    return bottom < home ? top + GAP.near - home : Math.min(0, bottom - GAP.near - home - toasts.height);
  }

  /** Starts the next queued toast, at most one a frame. */
  runToast(): void {
    if (this.m_arrToastData.length === 0 || this.m_bIsAddToast) return;
    if (!assets.bundle(AD.BundleName.Game)) {
      this.showNextEarly();
      return;
    }
    this.m_bIsAddToast = true;
    if (this.m_pfToast) {
      this.createToast();
      return;
    }
    const arrived = (prefab: Prefab) => {
      this.m_pfToast = prefab;
      this.createToast();
    };
    const failed = () => {
      this.m_bIsAddToast = false;
      this.showNextEarly();
    };
    CCTools.loadRes(AD.BundleName.Game, TOAST, AssetType.Prefab, arrived, failed);
  }

  createToast(): void {
    this.m_bIsAddToast = false;
    const data = this.m_arrToastData.shift();
    if (!data || !this.m_pfToast || !this.isValid) return;
    this.m_ndToast.addChild(instantiate(this.m_pfToast)).getComponent(CptToast)?.initCptToast(data);
  }

  private showNextEarly(): void {
    const data = this.m_arrToastData.shift();
    if (data) ViewToasts.showPreToast(data.sContent);
  }

  clearToast(): void {
    this.m_arrToastData = [];
    this.m_ndToast.destroyChildren();
  }

  // --- gains and power

  showGetResToast(type: GD.ResType, id: number, count: number): void {
    if (GConfig.curScene === GD.View.SceneLoading) return;
    VeskAssetManager.getAndCreateCpt(AD.CptName.CptGetResToast, this.m_ndGetResToast)?.initCptGetResToast(
      type,
      id,
      count,
    );
  }

  onAddTopItem(item: number, count: number): void {
    this.showGetResToast(GD.ResType.Item, item, count);
  }

  onPowerChange(before: number, now: number): void {
    if (GConfig.curScene === GD.View.SceneLoading) return;
    VeskAssetManager.getAndCreateCpt(AD.CptName.CptPowerChange, this.m_ndPowerChange)?.initCptPowerChange(before, now);
  }
}
