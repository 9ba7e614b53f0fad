import type { Platform } from '../platform/Platform.ts';
import type { Motion } from '../render/Motion.ts';
import { tweens } from '../tween/Tween.ts';
import { Emitter } from './Emitter.ts';
import { clearFrame, frame } from './frame.ts';
import type { Edges, Size } from './geometry.ts';
import { Node } from './Node.ts';
import { reportError } from './report.ts';
import { resetRegisteredState } from './restart.ts';
import { schedules } from './schedules.ts';

/** A part of the engine beside the components, such as physics, layouts or the screen. */
export interface System {
  /** Runs in each step, after updates, schedules and tweens and before late updates. */
  step?(seconds: number): void;
  /** Runs once a frame, after its steps and before the picture, when positions are final: layouts, cameras. */
  arrange?(): void;
  /** Draws the frame. */
  draw?(): void;
  /** Lets go of everything outside the engine. */
  stop?(): void;
}

interface NextScene {
  scene: Node;
  launched?: () => void;
}

/** The canvas every screen is designed for. */
export const DESIGN_SIZE: Size = { width: 720, height: 1280 };

/**
 * The game seconds of one step. The hair more makes a wait of half a second end after 30 steps; sums of exact sixtieths
 * often come out too small, and each wait would last one step longer.
 */
const STEP = 1 / 60 + 1e-12;

/** Frames longer than this many seconds are played as if they were this long. */
const LONGEST_FRAME = 0.1;

/**
 * A frame begins no further step after so many milliseconds of work. Else a slow phone would have more to play in each
 * frame, because the one before took so long; this way its game runs slower.
 */
const LONGEST_WORK = 50;

/**
 * So many frames in a row that are about as long as whole steps tell a display of 60 or 30 pictures a second. One of 120
 * has single frames of that length where it leaves out a picture.
 */
const STEADY = 30;

/**
 * Runs one scene, frame by frame. All game time passes in steps of 1/60 s, so that the game is the same on every
 * display: starts, updates, schedules, tweens, systems (physics), late updates, destruction. A frame plays the steps
 * that are due, which may be none, then arranges and draws the scene once.
 */
export class Engine {
  /** How many game seconds pass in a real one. It changes the number of steps, never their length or a platform's timer. */
  timeScale = 1;

  /** Off in a game that nobody sees: clips then keep their time but move nothing, and decoration may rest. */
  isWatched = true;

  /** @internal Set while the screen has lost its picture: the game then stands still, as in a hidden page. */
  isFrozen = false;

  /** Frames played so far. */
  frames = 0;

  /** The real seconds that they lasted. Time in which the page stood still counts as one short frame. */
  secondsPlayed = 0;

  /** @internal Set by a screen. */
  motion: Motion | null = null;

  /** @internal How much of the last step's time has passed, 0 to 1. */
  share = 1;

  /** Events of the whole game, beside those of single nodes. */
  readonly events = new Emitter();

  /** Game time that has passed and is not played yet, in steps; below 0 within the last step's time. */
  private ahead = 0;
  /** How many frames in a row have been about as long as some steps; most displays begin so. */
  private wholeFrames = STEADY;
  /** The steps that this frame has yet to play. */
  private due = 0;
  /** How many components the last step has created, which the next one starts. */
  private unstarted = 0;
  private running = new Node('empty');
  private next: NextScene | null = null;
  private readonly systems: System[] = [];
  private readonly kept = new Set<Node>();
  private visible: Size = DESIGN_SIZE;
  private covered: Edges = { top: 0, right: 0, bottom: 0, left: 0 };

  constructor(readonly platform: Platform) {
    this.running.setAnchor(0, 0);
    this.running.size = this.visible;
    this.running.activate();
  }

  /** The root of what runs now. */
  get scene(): Node {
    return this.running;
  }

  /** The part of the scene that the screen shows, in units; its lower left corner is the origin of the world. */
  get visibleSize(): Size {
    return this.visible;
  }

  set visibleSize(size: Size) {
    if (size.width === this.visible.width && size.height === this.visible.height) return;
    this.visible = size;
    this.running.setSize(size.width, size.height);
    this.events.emit(EngineEvent.Resized, size);
  }

  /** How far the device's notches and rounded corners reach into the visible part, in units. */
  get safeArea(): Edges {
    return this.covered;
  }

  set safeArea(edges: Edges) {
    const { top, right, bottom, left } = this.covered;
    if (edges.top === top && edges.right === right && edges.bottom === bottom && edges.left === left) return;
    this.covered = edges;
    this.events.emit(EngineEvent.Resized, this.visible);
  }

  addSystem(system: System): void {
    this.systems.push(system);
  }

  /** The engine's one system of a class, made when somebody first asks for it. */
  system<T extends System>(type: new (engine: Engine) => T): T {
    for (const system of this.systems) if (system instanceof type) return system;
    const made = new type(this);
    this.addSystem(made);
    return made;
  }

  /**
   * Replaces the scene before the next step: the old one is destroyed, the new one starts, then `launched` is called.
   * Kept nodes go over with all their state.
   */
  runScene(scene: Node, launched?: () => void): void {
    this.next?.scene.finish();
    this.next = { scene, launched };
  }

  /** Takes a child of the scene along to all later scenes, drawn above them. */
  keep(node: Node): void {
    this.kept.add(node);
  }

  /** Plays one frame that lasts so many real seconds. */
  step(seconds: number): void {
    const { platform, systems } = this;
    const real = this.isFrozen ? 0 : Math.min(seconds, LONGEST_FRAME);
    const passed = real * this.timeScale;
    const end = platform.now() + LONGEST_WORK;
    this.frames++;
    this.secondsPlayed += real;
    // While the game's clock stands still, screens go on to open and answer.
    if (passed === 0) this.play(0);
    for (this.due = this.stepsDue(passed * 60); this.due > 0; this.due--) {
      this.motion?.begin(this.due === 1 && this.share < 1 ? this.running : null);
      this.play(STEP);
      if (platform.now() > end) break;
    }
    // What touches have done since the last step shows at once: screens start, and what was destroyed is gone.
    if (frame.toStart.length > this.unstarted) this.startComponents();
    this.bury();
    this.sort();
    for (const system of systems) this.run(() => system.arrange?.());
    this.bury();
    for (const system of systems) this.run(() => system.draw?.());
  }

  /**
   * How many steps to play after so many more have passed; the last one may reach beyond this moment. Screens and
   * clocks are never exact: while frames are steadily about as long as some steps, each plays just these, until a whole
   * step is missing or too many. Else things would now and then stand still in one frame and jump in the next.
   */
  private stepsDue(passed: number): number {
    this.ahead += passed;
    const whole = Math.round(passed);
    this.wholeFrames = Math.abs(passed - whole) < 0.05 ? this.wholeFrames + 1 : 0;
    const isSteady = this.wholeFrames > STEADY;
    const due = isSteady ? whole + Math.trunc(this.ahead - whole) : Math.max(0, Math.ceil(this.ahead - 1e-4));
    this.ahead -= due;
    this.share = isSteady ? 1 : Math.min(1, 1 + this.ahead);
    return due;
  }

  private play(seconds: number): void {
    if (this.next) this.changeScene(this.next);
    schedules.beginStep();
    this.startComponents();
    frame.updates.each((component) => component.tick(seconds));
    if (seconds > 0) {
      schedules.step(seconds);
      tweens.step(seconds);
    }
    for (const system of this.systems) this.run(() => system.step?.(seconds));
    frame.lateUpdates.each((component) => component.tickLate(seconds));
    // What was destroyed leaves no gap in a layout, and what a layout destroys is not drawn either.
    this.bury();
    this.unstarted = frame.toStart.length;
  }

  /** @internal Starts the components that have come since the last time. */
  startComponents(): void {
    const starting = frame.toStart;
    frame.toStart = [];
    this.unstarted = 0;
    for (const component of starting) component.begin();
  }

  /** Ends everything, also from inside a frame; the engine cannot go on afterwards. */
  stop(): void {
    this.due = 0;
    this.next?.scene.finish();
    this.next = null;
    this.running.finish();
    this.bury();
    for (const system of this.systems) this.run(() => system.stop?.());
    this.systems.length = 0;
    tweens.clear();
    schedules.clear();
    clearFrame();
  }

  private changeScene({ scene, launched }: NextScene): void {
    this.next = null;
    const old = this.running;
    this.running = scene;
    scene.setAnchor(0, 0);
    scene.setSize(this.visible.width, this.visible.height);
    this.events.emit(EngineEvent.SceneChanging, scene);
    scene.rouse();
    for (const node of this.kept) {
      if (node.isValid) scene.addChild(node);
      else this.kept.delete(node);
    }
    old.finish();
    this.bury();
    scene.activate();
    if (launched) this.run(launched);
  }

  private sort(): void {
    if (frame.unsorted.size === 0) return;
    for (const node of frame.unsorted) if (node.isValid) node.sortChildren();
    frame.unsorted.clear();
  }

  // What is destroyed while others go is destroyed with them.
  private bury(): void {
    if (frame.doomed.length === 0) return;
    for (let i = 0; i < frame.doomed.length; i++) frame.doomed[i].finish();
    frame.doomed.length = 0;
  }

  private run(call: () => void): void {
    try {
      call();
    } catch (error) {
      reportError(error);
    }
  }
}

/** What `engine.events` tells. */
export const EngineEvent = {
  /** The visible size or the safe area changed; carries the size. */
  Resized: 'resized',
  /** Another scene is about to start; carries its root. */
  SceneChanging: 'scene-changing',
  /** The page was put in the background. */
  Hidden: 'hidden',
  /** The page came back, or the picture that the browser had lost. */
  Shown: 'shown',
  /** A button was tapped and has called its handlers. */
  Clicked: 'clicked',
} as const;

/** The engine that runs, from `startEngine` on. */
export let engine: Engine;

/** Starts a new engine. One that ran before is stopped, and state registered with `resetOnRestart` is restored. */
export function startEngine(platform: Platform): Engine {
  engine?.stop();
  clearFrame();
  resetRegisteredState();
  engine = new Engine(platform);
  return engine;
}
