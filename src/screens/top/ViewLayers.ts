import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import type { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import {
  Component,
  engine,
  isValid,
  type Label,
  type Node,
  reportError,
  stopTweens,
  tween,
} from '../../engine/index.ts';

/** A screen that somebody has asked for. */
interface Opening {
  name: AD.CptName;
  parent: Node | null | undefined;
  done: ((view: never) => void) | undefined;
  fail: (() => void) | undefined;
  /** Gives the player's input back. */
  lower: () => void;
  frame: number;
}

/** The layers that lie over the game, the screens that open in them, and the blockers that hold the player's input. */
export abstract class ViewLayers extends Component {
  m_ndGameUI!: Node;
  m_ndTopGameUI!: Node;
  m_ndScriptUI!: Node;
  m_ndGongGaoUI!: Node;
  m_ndBlock!: Node;
  m_ndWaitBlock!: Node;
  m_ndMask!: Node;
  m_ndToast!: Node;
  m_ndGetResToast!: Node;
  m_ndPowerChange!: Node;
  m_ndEffect!: Node;
  m_ndTopBar!: Node;
  lbDebug!: Label;

  protected static s_instance: ViewLayers | null = null;
  private static s_iBlockCount = 0;
  private static s_iWaitBlockCount = 0;
  private static openings: Opening[] = [];

  /** The running one; null before the load scene. */
  static get instance(): ViewLayers | null {
    return ViewLayers.s_instance;
  }

  /** Where screens open. */
  get gameUI(): Node {
    return this.m_ndGameUI;
  }

  /** Above all screens: the bubble of items, and questions that end the game. */
  get topGameUI(): Node {
    return this.m_ndTopGameUI;
  }

  /** What event scripts show. */
  get scriptUI(): Node {
    return this.m_ndScriptUI;
  }

  /** The notice board. */
  get gonggaoUI(): Node {
    return this.m_ndGongGaoUI;
  }

  protected override onLoad(): void {
    ViewLayers.s_instance = this;
    ViewLayers.s_iBlockCount = 0;
    ViewLayers.s_iWaitBlockCount = 0;
    ViewLayers.openings = [];
  }

  protected override onDestroy(): void {
    if (ViewLayers.s_instance === this) ViewLayers.s_instance = null;
  }

  protected override update(): void {
    if (ViewLayers.openings.length === 0) return;
    const due = ViewLayers.openings.filter(({ frame }) => frame < engine.frames);
    ViewLayers.openings = ViewLayers.openings.filter((opening) => !due.includes(opening));
    // Between this frame and the next, so that a screen has started before it is first seen.
    Promise.resolve().then(() => due.forEach(ViewLayers.open));
  }

  // --- screens

  /**
   * Opens the screen of that name, in the game layer unless another parent is given. `done` gets its component in a
   * later frame, before it starts; until then the player's input is held. What does not load opens nothing; the player
   * is told, and `fail` is called.
   */
  static loadView<T extends Component>(
    name: AD.CptName,
    parent?: Node | null,
    done?: (view: T) => void,
    fail?: () => void,
  ): void {
    ViewLayers.openings.push({ name, parent, done, fail, lower: ViewLayers.hold(), frame: engine.frames });
  }

  private static open({ name, parent, done, fail, lower }: Opening): void {
    const layer = parent ?? ViewLayers.instance?.gameUI;
    const arrived = (view: Component) => {
      // Its parent may have gone while it was loading.
      if (!view.node.parent) view.node.destroy();
      else call(() => done?.(view as never));
      lower();
    };
    const failed = () => {
      lower();
      GConfig.emitEvent(GD.OnMessage.ShowToast, DictManager.getString('toast_request_fail'));
      fail?.();
    };
    if (isValid(layer)) VeskAssetManager.loadAndCreateCptWithDependence(name, layer, arrived, failed);
    else lower();
  }

  // --- blockers

  /** Raises or lowers a hold on the player's input. Prefer `hold`, which cannot lower too often. */
  static showBlock(raise: boolean): void {
    ViewLayers.s_iBlockCount = count(ViewLayers.s_iBlockCount, raise);
    CCTools.warn('block count', ViewLayers.s_iBlockCount);
    if (isValid(ViewLayers.s_instance)) ViewLayers.s_instance.m_ndBlock.active = ViewLayers.s_iBlockCount > 0;
  }

  /** The same, and the player sees that the game waits for an answer. */
  static showWaitBlock(raise: boolean): void {
    ViewLayers.s_iWaitBlockCount = count(ViewLayers.s_iWaitBlockCount, raise);
    if (isValid(ViewLayers.s_instance)) ViewLayers.s_instance.showWaiting(ViewLayers.s_iWaitBlockCount > 0);
  }

  // Most answers come so soon that a sign of waiting would only flicker.
  private showWaiting(waits: boolean): void {
    const { m_ndWaitBlock: layer } = this;
    if (layer.active === waits) return;
    layer.active = waits;
    const sign = layer.child('plate');
    const spinner = sign?.child('spinner');
    if (!sign || !spinner) return;
    stopTweens(sign);
    stopTweens(spinner);
    if (!waits) return;
    sign.opacity = 0;
    tween(sign).delay(0.3).to(0.2, { opacity: 255 }).start();
    tween(spinner).by(1, { angle: -360 }).repeatForever().start();
  }

  /** Holds the player's input until the answer is called; calling it again does nothing. */
  static hold(): () => void {
    return heldBy(ViewLayers.showBlock);
  }

  /** The same with the sign of waiting. */
  static holdAndWait(): () => void {
    return heldBy(ViewLayers.showWaitBlock);
  }

  // --- layers

  /** Puts a node into the game layer, under this name if one is given. */
  static addGameUI(node: Node, name?: string): void {
    add(ViewLayers.instance?.gameUI, node, name);
  }

  static removeGameUI(name: string): void {
    remove(ViewLayers.instance?.gameUI, name);
  }

  static removeAllGameUI(): void {
    ViewLayers.instance?.gameUI.destroyChildren();
  }

  static addScriptUI(node: Node, name?: string): void {
    add(ViewLayers.instance?.scriptUI, node, name);
  }

  static removeScriptUI(name: string): void {
    remove(ViewLayers.instance?.scriptUI, name);
  }

  static removeAllScriptUI(): void {
    ViewLayers.instance?.scriptUI.destroyChildren();
  }

  /** Puts a node above everything that can be touched. */
  static addEffect(node: Node, name?: string): void {
    add(ViewLayers.instance?.m_ndEffect, node, name);
  }
}

/** The number of holds after one more or one less. */
function count(holds: number, raise: boolean): number {
  const next = holds + (raise ? 1 : -1);
  CCTools.assert(next >= 0, 'block count < 0');
  return Math.max(0, next);
}

function heldBy(show: (raise: boolean) => void): () => void {
  let held = true;
  show(true);
  return () => {
    if (held) show(false);
    held = false;
  };
}

function add(layer: Node | undefined, node: Node, name?: string): void {
  if (name) node.name = name;
  layer?.addChild(node);
}

// One that was closed before in the same frame still stands there.
function remove(layer: Node | undefined, name: string): void {
  layer?.children.find((child) => child.name === name && child.isValid)?.destroy();
}

/** What a caller's function throws ends with that function. */
function call(callback: () => void): void {
  try {
    callback();
  } catch (error) {
    reportError(error);
  }
}
