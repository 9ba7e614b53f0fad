import { distance } from '../../../src/battle/fighters/geometry.ts';
import { steer as findWay, type Mover } from '../../../src/battle/fighters/steering.ts';
import { TouchPad } from '../../../src/battle/hud/TouchPad.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { FRAME, type Game } from '../../../src/dev/startGame.ts';
import { engine, input, type Node, type Point, radians, ScrollView } from '../../../src/engine/index.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { TouchGuide } from '../../../src/screens/script/TouchGuide.ts';
import { ViewDialog } from '../../../src/screens/script/ViewDialog.ts';
import {
  ancestorsOf,
  canTap,
  findShown,
  isInView,
  middleOf,
  pathOf,
  receiverOf,
  screenNodes,
  type Target,
  textsIn,
} from './sight.ts';

const CLOSE_BUTTONS = ['btn_close', 'btn_back', 'btn_cancel', 'btn_get'];
const TAP_FINGER = 1;
const JOYSTICK_FINGER = 2;
/** The thumb goes down at the first of these places that no button takes, and pushes the joystick so far. */
const THUMB_PLACES = [400, 280, 540].map((y) => ({ x: 360, y }));
const PUSH = 60;
/** Seconds that a quick player takes for a tap, and between two looks at the screen. */
const TAP_SECONDS = 0.35;
const GLANCE_SECONDS = 0.1;
/** How far ahead a wall is noticed. Less than a tile, or it looks past a thin one. */
const LOOK_AHEAD = 100;
const REMEMBERED_TAPS = 8;

/** What makes the touches: the engine's input, or a browser's touch screen. */
export type Hand = Pick<ReturnType<typeof input>, 'down' | 'move' | 'up'>;

/** A player for tests. It has only what a player has: the joystick, and taps on what is visible and not blocked. */
export class Bot {
  /** What its latest taps have hit, for the message of a failure. */
  readonly lastTaps: string[] = [];
  /** How long it stays on a spoken line. */
  secondsPerLine = TAP_SECONDS;
  private thumb: { place: Point; pad: TouchPad } | null = null;
  private readonly route: Mover = { path: null, moveAngle: 0 };

  constructor(
    readonly run: Game,
    private readonly hand: Hand = input(),
  ) {}

  /** Rejects with the first error of game code. */
  wait(seconds: number): Promise<void> {
    return this.run.play(seconds);
  }

  /** Waits until `find` gives something, and returns that. */
  async until<T>(find: () => T, limit = 15, describe = () => `${find}`): Promise<NonNullable<T>> {
    for (let waited = 0; ; waited += GLANCE_SECONDS) {
      const found = find();
      if (found) return found;
      if (waited > limit)
        throw new Error(`Not within ${limit} s: ${describe()}. Open: ${this.screens.join() || 'nothing'}`);
      await this.wait(GLANCE_SECONDS);
    }
  }

  // --- looking

  /** The names of the open screens, the front-most last. */
  get screens(): string[] {
    return screenNodes().map(({ name }) => name);
  }

  sees(target: Target): boolean {
    return findShown(target).length > 0;
  }

  /** The texts in the front-most node of that name. */
  read(target: Target): string[] {
    const node = findShown(target).at(-1);
    return node ? textsIn(node) : [];
  }

  async waitFor(target: Target, limit?: number): Promise<Node> {
    return this.until(
      () => findShown(target).at(-1),
      limit,
      () => `${target} shows`,
    );
  }

  // --- tapping

  async tapAt({ x, y }: Point): Promise<void> {
    this.steer(null);
    const receiver = input().find(x, y);
    if (this.lastTaps.push(receiver ? pathOf(receiver) : 'nothing') > REMEMBERED_TAPS) this.lastTaps.shift();
    this.hand.down(TAP_FINGER, x, y);
    this.hand.up(TAP_FINGER, x, y);
    await this.wait(TAP_SECONDS);
  }

  /** Waits until the first node of that name can be tapped, scrolling to it if need be, and taps it. */
  async tap(target: Target, limit = 15): Promise<void> {
    const describe = () => {
      const node = findShown(target).at(0);
      if (!node) return `${typeof target === 'string' ? target : pathOf(target)} shows`;
      const cover = receiverOf(node);
      return `${pathOf(node)} is free of ${cover ? pathOf(cover) : 'nothing, but takes no taps'}`;
    };
    const find = () => {
      const nodes = findShown(target);
      const free = nodes.find(canTap);
      if (!free && nodes.length > 0) this.scrollTowards(nodes[0]);
      return free;
    };
    await this.tapAt(middleOf(await this.until(find, limit, describe)));
  }

  /** Taps a control that is only there at times. Returns whether it was. */
  async tapIfShown(target: Target): Promise<boolean> {
    const isShown = this.sees(target);
    if (isShown) await this.tap(target);
    return isShown;
  }

  /** Turns the wheel over the list that hides a node. */
  private scrollTowards(node: Node): void {
    const list = ancestorsOf(node).find((above) => above.getComponent(ScrollView));
    if (!list || isInView(node)) return;
    const [from, to] = [middleOf(list), middleOf(node)];
    input().wheel(from.x, from.y, (to.x - from.x) / 2, (to.y - from.y) / 2);
  }

  /** Scrolls a list down to its end, and calls `look` wherever it stops. Rows out of view may not exist. */
  async leafThrough(target: Target, look: () => Promise<void>): Promise<void> {
    const list = await this.waitFor(target);
    const scrollView = list.getComponent(ScrollView);
    for (let before = Number.NaN; scrollView?.isValid && scrollView.offset.y !== before; ) {
      await look();
      before = scrollView.offset.y;
      const { x, y } = middleOf(list);
      input().wheel(x, y, 0, -list.height * 0.6);
      await this.wait(TAP_SECONDS);
    }
  }

  /** Closes the front-most screen by its close button, or else by a tap beside its content. */
  async close(): Promise<void> {
    const screen = screenNodes().at(-1);
    if (!screen) return;
    for (let tries = 0; screen.isValid; tries++) {
      if (tries === 40) throw new Error(`${screen.name} does not close`);
      if (screen !== screenNodes().at(-1)) return;
      const button = CLOSE_BUTTONS.flatMap((name) => findShown(`${screen.name}/${name}`)).find(canTap);
      await this.tapAt(button ? middleOf(button) : { x: 8, y: 12 });
    }
  }

  async closeAll(): Promise<void> {
    while (screenNodes().length > 0) await this.close();
  }

  /** Takes one step of a running lesson: taps a spoken line away, or where the finger points. False without one. */
  async followLessonStep(): Promise<boolean> {
    const layer = GViewTop.instance?.scriptUI;
    const dialog = layer?.getComponentInChildren(ViewDialog);
    const guide = layer?.getComponentsInChildren(TouchGuide).find(({ m_ndTouchArea }) => m_ndTouchArea.active);
    if (dialog?.isValid && dialog.m_btnClick.node.active) await this.readLine(dialog);
    else if (guide?.isValid && guide.m_ndMask.width > 0) await this.tapAt(guide.m_ndTouchArea.worldPosition);
    else if (guide?.isValid || GViewTop.instance?.m_ndBlock.active) await this.wait(GLANCE_SECONDS);
    else return false;
    return true;
  }

  private async readLine({ m_btnClick: { node } }: ViewDialog): Promise<void> {
    await this.wait(this.secondsPerLine - TAP_SECONDS);
    if (node.isValid) await this.tapAt(middleOf(node));
  }

  /** Follows lessons until none has shown for half a second. */
  async followLesson(limit = 120): Promise<void> {
    const end = engine.frames + limit / FRAME;
    for (let calm = 0; calm < 0.5; ) {
      if (engine.frames > end) throw new Error(`The lesson does not end. Open: ${this.screens.join()}`);
      if (await this.followLessonStep()) calm = 0;
      else {
        await this.wait(GLANCE_SECONDS);
        calm += GLANCE_SECONDS;
      }
    }
  }

  /** Closes all screens, and follows the lessons and announcements that come with that. */
  async dismissAll(): Promise<void> {
    for (await this.followLesson(); screenNodes().length > 0; await this.followLesson()) await this.close();
  }

  // --- walking

  /** Whether nothing covers the joystick. */
  get canSteer(): boolean {
    return this.findJoystick()?.pad.isRunning === true;
  }

  private findJoystick(): Bot['thumb'] {
    for (const place of THUMB_PLACES) {
      const pad = input().find(place.x, place.y)?.getComponent(TouchPad);
      if (pad) return { place, pad };
    }
    return null;
  }

  /** Holds the joystick in a direction, in degrees; null lets go of it. */
  steer(angle: number | null): void {
    // A pause takes the joystick out of the player's hand.
    if (this.thumb && (angle === null || !this.thumb.pad.startPos)) {
      this.hand.up(JOYSTICK_FINGER, this.thumb.place.x, this.thumb.place.y);
      this.thumb = null;
    }
    if (angle === null) return;
    const wasDown = this.thumb !== null;
    this.thumb ??= this.findJoystick();
    if (!this.thumb) return;
    const { x, y } = this.thumb.place;
    if (!wasDown) this.hand.down(JOYSTICK_FINGER, x, y);
    this.hand.move(JOYSTICK_FINGER, x + PUSH * Math.cos(radians(angle)), y + PUSH * Math.sin(radians(angle)));
  }

  /** Steers for a moment along the way to a point of the map, around walls. */
  async stepTowards(goal: Point): Promise<void> {
    findWay(this.route, game.curMap, heroMgr.node, goal, LOOK_AHEAD);
    this.steer(this.route.moveAngle);
    await this.wait(GLANCE_SECONDS / 2);
  }

  /** Walks to a point of the map, following lessons on the way. Returns false if a screen or another map came first. */
  async walkTo(goal: Point, { near = 40, limit = 90 } = {}): Promise<boolean> {
    const map = game.curMap;
    const end = engine.frames + limit / FRAME;
    while (game.curMap === map && distance(heroMgr.node, goal) > near) {
      if (engine.frames > end) throw new Error(`The team does not reach ${goal.x}, ${goal.y} on map ${map.id}`);
      if (await this.followLessonStep()) continue;
      if (screenNodes().length > 0) break;
      await this.stepTowards(goal);
    }
    this.steer(null);
    return game.curMap === map && distance(heroMgr.node, goal) <= near;
  }
}
