import type { ComponentOf } from '../../base/assets/Components.ts';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import type { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { pauseWorld } from '../../base/events/worldPause.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import {
  afterSilence,
  Component,
  engine,
  input,
  isValid,
  type Label,
  type Node,
  reportError,
  resetOnRestart,
  stopTweens,
  tween,
} from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { ports } from '../ports.ts';
import { PATIENT_SCREENS, PAUSING_SCREENS, pauseWorldWith } from './pausingScreens.ts';

interface ScreenRequest {
  name: AD.CptName;
  layer: Node | undefined;
  done: ((view: never) => void) | undefined;
  fail?: (() => void) | undefined;
  /** Whether it pauses the world. */
  pauses: boolean;
  /** Whether it waits for a team that is away or has fallen. */
  isPatient: boolean;
}

/** A screen that was requested and is not open yet. */
interface Opening extends ScreenRequest {
  /** Releases its hold on the input. */
  release: () => void;
  /** Releases its hold on the world, if it pauses that. */
  resume: (() => void) | undefined;
  frame: number;
  isLoading: boolean;
}

/** Milliseconds without a file, after which a screen that is loading is given up. What has arrived serves the next try. */
const LONGEST_OPENING = 15_000;

/** The UI layers, the opening of screens in them, and the input blockers. */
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
  private static readonly openings = new Set<Opening>();
  /** The patient screens that wait for the team. */
  private static waiting: ScreenRequest[] = [];
  private static afterScreens: (() => void)[] = [];

  /** Null before the load scene. */
  static get instance(): ViewLayers | null {
    return ViewLayers.s_instance;
  }

  /** Where screens open. */
  get gameUI(): Node {
    return this.m_ndGameUI;
  }

  /** Above all screens: the item tooltip, and the dialogs that end the game. */
  get topGameUI(): Node {
    return this.m_ndTopGameUI;
  }

  /** The views of event scripts. */
  get scriptUI(): Node {
    return this.m_ndScriptUI;
  }

  /** The notice board. */
  get gonggaoUI(): Node {
    return this.m_ndGongGaoUI;
  }

  protected override onLoad(): void {
    ViewLayers.s_instance = this;
  }

  protected override onDestroy(): void {
    if (ViewLayers.s_instance === this) ViewLayers.s_instance = null;
  }

  protected override update(): void {
    const { openings, waiting, afterScreens } = ViewLayers;
    const hasScreen = this.gameUI.children.some(isValid);
    ChannelConfig.isSceneCovered = hasScreen;
    if (waiting.length > 0 && !ports.Battle.isTeamAway()) waiting.splice(0).forEach(ViewLayers.request);
    if (openings.size === 0 && !hasScreen) for (const done of afterScreens.splice(0)) done();
    for (const opening of openings) {
      if (opening.isLoading || opening.frame >= engine.frames) continue;
      opening.isLoading = true;
      // Between this frame and the next, so that a screen has started before it is first seen.
      Promise.resolve()
        .then(() => ViewLayers.open(opening))
        .catch(reportError);
    }
  }

  // --- screens

  /**
   * Opens the screen of that name, in the game layer unless another parent is given. `done` gets its component in a
   * later frame, before it starts; until then the player's input is held. What does not load opens nothing; the player
   * is told, and `fail` is called.
   */
  static loadView<Name extends AD.CptName>(
    name: Name,
    parent?: Node | null,
    done?: (view: ComponentOf<Name>) => void,
    fail?: () => void,
  ): void {
    const layer = parent ?? ViewLayers.instance?.gameUI;
    const [pauses, isPatient] = [PAUSING_SCREENS.has(name), PATIENT_SCREENS.has(name)];
    ViewLayers.request({ name, layer, done, fail, pauses, isPatient });
  }

  /**
   * The same for a screen that does not always pause the world, but does so this time. With `isPatient`, it waits for a
   * team that is away.
   */
  static loadPausingView<Name extends AD.CptName>(
    name: Name,
    done?: (view: ComponentOf<Name>) => void,
    isPatient = false,
  ): void {
    ViewLayers.request({ name, layer: ViewLayers.instance?.gameUI, done, pauses: true, isPatient });
  }

  /** Whether a screen is on its way. */
  protected static get isOpening(): boolean {
    return ViewLayers.openings.size > 0;
  }

  /** Calls back once no screen is open or on its way in the game layer. */
  static afterAllScreens(done: () => void): void {
    ViewLayers.afterScreens.push(done);
  }

  private static request(wanted: ScreenRequest): void {
    if (wanted.isPatient && ports.Battle.isTeamAway()) {
      ViewLayers.waiting.push(wanted);
      return;
    }
    const resume = wanted.pauses ? pauseWorld() : undefined;
    const release = ViewLayers.holdInput();
    ViewLayers.openings.add({ ...wanted, release, resume, frame: engine.frames, isLoading: false });
  }

  private static open(opening: Opening): void {
    const { openings } = ViewLayers;
    if (!openings.has(opening)) return;
    const { name, layer, done, fail, resume } = opening;
    const arrived = (view: Component) => {
      if (resume) pauseWorldWith(view.node, resume);
      // While it was loading it may have been given up or closed, or its parent may have gone. It must not start then,
      // because it would also end: a chest would count as taken, a defeat as accepted.
      if (!openings.delete(opening) || !view.node.parent) {
        view.node.active = false;
        view.node.destroy();
      } else call(() => done?.(view as never));
      opening.release();
    };
    const failed = () => {
      if (!openings.delete(opening)) return;
      opening.release();
      GConfig.emitEvent(GD.OnMessage.ShowToast, DictManager.getString('toast_request_fail'));
      if (fail) call(fail);
      // Last, because what follows may pause the world itself.
      resume?.();
    };
    if (!isValid(layer)) {
      ViewLayers.drop(layer, name);
      return;
    }
    // Many screens save when they open, such as new offers. A look is no play, nor does it make more of a few fights.
    GRecord.countFights();
    VeskAssetManager.loadAndCreateCptWithDependence(name, layer, arrived, failed);
    if (!openings.has(opening)) return;
    const stopTimer = afterSilence(failed, LONGEST_OPENING);
    const [release, hideSign] = [opening.release, ViewLayers.holdInputAndWait()];
    opening.release = () => {
      stopTimer();
      release();
      hideSign();
    };
  }

  /** Cancels the screens that are still loading into a layer: those of one name, or all. Patient ones try again. */
  private static drop(layer: Node | undefined, name?: string): void {
    for (const opening of ViewLayers.openings) {
      if (opening.layer !== layer || (name !== undefined && opening.name !== name)) continue;
      ViewLayers.openings.delete(opening);
      opening.release();
      opening.resume?.();
      if (name === undefined && opening.isPatient) ViewLayers.waiting.push(opening);
    }
  }

  // --- blockers

  /** Whether a screen, a lesson or a block keeps the player's finger from the scene. */
  static get coversScene(): boolean {
    const { instance } = ViewLayers;
    const { width, height } = engine.visibleSize;
    return instance !== null && input().find(width / 2, height / 2, instance.node) !== null;
  }

  /** Adds or releases a hold on the player's input. Prefer `holdInput`, which cannot release twice. */
  static showBlock(raise: boolean): void {
    ViewLayers.s_iBlockCount = count(ViewLayers.s_iBlockCount, raise);
    CCTools.warn('block count', ViewLayers.s_iBlockCount);
    if (isValid(ViewLayers.s_instance)) ViewLayers.s_instance.m_ndBlock.active = ViewLayers.s_iBlockCount > 0;
  }

  /** The same with a spinner. */
  static showWaitBlock(raise: boolean): void {
    ViewLayers.s_iWaitBlockCount = count(ViewLayers.s_iWaitBlockCount, raise);
    if (isValid(ViewLayers.s_instance)) ViewLayers.s_instance.showWaiting(ViewLayers.s_iWaitBlockCount > 0);
  }

  // Most answers come so soon that a spinner would only flicker.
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

  /** Holds the player's input until the returned function is called; calling it again does nothing. */
  static holdInput(): () => void {
    return heldBy(ViewLayers.showBlock);
  }

  /** The same with a spinner. */
  static holdInputAndWait(): () => void {
    return heldBy(ViewLayers.showWaitBlock);
  }

  // --- layers

  /** Puts a node into the game layer, under this name if one is given. */
  static addGameUI(node: Node, name?: string): void {
    add(ViewLayers.instance?.gameUI, node, name);
  }

  static removeGameUI(name: string): void {
    ViewLayers.remove(ViewLayers.instance?.gameUI, name);
  }

  static removeAllGameUI(): void {
    ViewLayers.removeAll(ViewLayers.instance?.gameUI);
  }

  static addScriptUI(node: Node, name?: string): void {
    add(ViewLayers.instance?.scriptUI, node, name);
  }

  static removeScriptUI(name: string): void {
    ViewLayers.remove(ViewLayers.instance?.scriptUI, name);
  }

  static removeAllScriptUI(): void {
    ViewLayers.removeAll(ViewLayers.instance?.scriptUI);
  }

  /** Puts a node above everything that can be touched. */
  static addEffect(node: Node, name?: string): void {
    add(ViewLayers.instance?.m_ndEffect, node, name);
  }

  private static remove(layer: Node | undefined, name: string): void {
    // A screen that was destroyed earlier in this frame is still a child.
    const open = layer?.children.find((child) => child.name === name && child.isValid);
    if (open) open.destroy();
    else ViewLayers.drop(layer, name);
  }

  /** From the top down, as a player closes them: only the screen on top tells others that it has gone. */
  private static removeAll(layer: Node | undefined): void {
    for (const view of layer?.children.toReversed() ?? []) view.destroy();
    ViewLayers.drop(layer);
  }

  static {
    resetOnRestart(this);
  }
}

/** The number of holds after one more or one less. */
function count(holds: number, raise: boolean): number {
  const next = holds + (raise ? 1 : -1);
  CCTools.assert(next >= 0, 'block count < 0');
  // A button that is still pressed must not answer behind the block.
  if (next === 1 && raise) input().cancelTouches();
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

/** Reports an exception of the callback instead of passing it on. */
function call(callback: () => void): void {
  try {
    callback();
  } catch (error) {
    reportError(error);
  }
}
