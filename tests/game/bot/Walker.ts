import { replaceMembers } from '../../../src/base/utils/replaceMembers.ts';
import { TouchPad } from '../../../src/battle/hud/TouchPad.ts';
import { game, MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { isPlayable } from '../../../src/dev/boot.ts';
import { engine, input, type Node, type Point } from '../../../src/engine/index.ts';
import type { Bot } from './Bot.ts';
import { giveUp } from './challenges.ts';
import { findHappenings, mendNetwork, tellsOfNetwork } from './happenings.ts';
import { ancestorsOf, canTap, findShown, middleOf, pathOf, screenNodes, touchableNodes } from './sight.ts';
import { findFaults, placeName } from './soundness.ts';
import { begin, hasLeft } from './starts.ts';
import { travelByMap } from './travel.ts';

/** Seconds for which the game may take no input: as long as a request waits for its reply. */
const LONGEST_BLOCK = 16;
/** Seconds after which whatever was only on its way has arrived. */
const LONGEST_CHANGE = 4;
const MOST_WAYS = 20;
const [FIRST_FINGER, SECOND_FINGER] = [1, 3];
/** How often two fingers come together, and how many frames apart they may lift. */
const HASTE = 0.2;
const GAPS = [0, 1, 2, 4, 8, 20, 40];
const HASTY = /^(.+) \+(\d+) (.+)$/;
/** How often a place is tapped twice, and after how many frames at the latest. */
const IMPATIENCE = 0.2;
const LONGEST_PAUSE = 6;
const TWICE = / twice$/;
const ARROW = ' > ';
/** Screens that the player leaves only by one of these buttons. */
const WAYS_OUT: Readonly<Record<string, readonly string[]>> = {
  ViewChest: ['btn_get', 'btn_ad'],
  ViewChAbyssAward: ['btn_get'],
  ViewMazeHero: ['btn_pick'],
  ViewConfirm: ['btn_cancel', 'btn_confirm'],
};
const BESIDE: Point = { x: 8, y: 12 };

/** A place to tap, or something that happens without the player. */
type Control = Point | (() => void);

/**
 * Walks through the game by whatever can be tapped, and throws as soon as something does not hold. It plays alike for
 * each path, so the one that a failure names can be played again.
 */
export class Walker {
  taps = 0;
  private bot!: Bot;
  private readonly errors: string[] = [];
  /** How often each control was used in each situation. */
  private readonly uses = new Map<string, number>();

  constructor(private readonly random: () => number) {}

  /** Goes so many steps from a start, each along the control that it has used least, and then home. */
  explore(start: string, steps: number): Promise<void> {
    return this.walk(start, (taken) => (taken < steps ? this.choose() : undefined));
  }

  /** Plays the path of a failure again. */
  follow(path: string): Promise<void> {
    const [start, ...steps] = path.split(ARROW);
    return this.walk(start, (taken) => steps[taken]);
  }

  private async walk(start: string, next: (taken: number) => string | undefined): Promise<void> {
    const trail = [start];
    // Game code that catches a crash reports it on the console.
    const error = (...values: unknown[]) => {
      const text = values.join(' ');
      if (!tellsOfNetwork(text)) this.errors.push(text);
    };
    const restore = replaceMembers(console, { log() {}, info() {}, debug() {}, warn() {}, error });
    this.errors.length = 0;
    try {
      this.bot = await begin(start);
      await this.settle();
      for (let step = next(0); step; step = next(trail.length - 1)) {
        trail.push(step);
        await this.take(step);
        await this.settle();
        if (hasLeft()) return;
      }
      await this.goHome();
    } catch (cause) {
      throw new Error(`${(cause as Error).message}\n  ${trail.join(ARROW)}`, { cause });
    } finally {
      restore();
    }
  }

  // --- steps

  private choose(): string | undefined {
    const names = [...this.findControls().keys()];
    const situation = `${placeName()} ${this.bot.screens} `;
    // Alike rows of a list lead to alike places.
    const kindOf = (name: string) => situation + name.replace(/\d+/g, '');
    const useOf = (name: string) => this.uses.get(kindOf(name)) ?? 0;
    const take = () => {
      const fewest = Math.min(...names.map(useOf));
      const name = this.pick(names.filter((other) => useOf(other) === fewest));
      this.uses.set(kindOf(name), fewest + 1);
      return name;
    };
    if (names.length === 0) return undefined;
    const mood = this.random();
    if (mood < HASTE) return `${take()} +${this.pick(GAPS)} ${take()}`;
    return mood < HASTE + IMPATIENCE ? `${take()} twice` : take();
  }

  /**
   * Uses one control, or taps its place again as soon as another screen is on top. Or rests a finger on one control, taps
   * another, and lifts the finger so many frames later.
   */
  private async take(step: string): Promise<void> {
    const controls = this.findControls();
    const find = (name: string) => {
      const control = controls.get(name);
      if (!control) throw new Error(`There is no "${name}", only ${[...controls.keys()].join(', ')}`);
      return control;
    };
    const [, first = step.replace(TWICE, ''), gap, second] = HASTY.exec(step) ?? [];
    const lift = press(FIRST_FINGER, find(first));
    this.taps++;
    if (second) {
      press(SECOND_FINGER, find(second))();
      this.taps++;
      await this.bot.wait(Number(gap) / 60);
    }
    const top = screenNodes().at(-1);
    lift();
    if (!TWICE.test(step)) return;
    for (let frame = 0; frame < LONGEST_PAUSE && screenNodes().at(-1) === top; frame++) await this.bot.wait(1 / 60);
    press(FIRST_FINGER, find(first))();
    this.taps++;
  }

  private findControls(): Map<string, Control> {
    const controls = new Map<string, Control>(findHappenings());
    for (const node of findTaps()) {
      const screen = screenNodes().find((above) => ancestorsOf(node).includes(above));
      const name = screen ? `${screen.name}/${node.name}` : node.name;
      let place = 1;
      while (controls.has(`${name}#${place}`)) place++;
      controls.set(`${name}#${place}`, middleOf(node));
    }
    if (screenNodes().length > 0) controls.set('beside', BESIDE);
    return controls;
  }

  private pick<T>(choices: readonly T[]): T {
    return choices[Math.floor(this.random() * choices.length)];
  }

  // --- what has to hold

  /** Waits until the game takes input and nothing is on its way. */
  private async settle(): Promise<void> {
    const { bot } = this;
    const describeBlock = () => {
      const cover = input().find(engine.visibleSize.width / 2, engine.visibleSize.height / 2);
      return `the game takes input, which goes to ${cover && pathOf(cover)}`;
    };
    const describeFaults = () => `this ends: ${findFaults().join('; ')}`;
    await bot.wait(0.4);
    const takesInput = () => isPlayable() && (bot.canSteer || findTaps().length > 0);
    await bot.until(() => hasLeft() || takesInput(), LONGEST_BLOCK, describeBlock);
    if (hasLeft()) return;
    await bot.wait(0.6);
    await bot.until(() => findFaults().length === 0, LONGEST_CHANGE, describeFaults);
    if (this.errors.length > 0) throw new Error(this.errors.join('\n'));
  }

  /** Takes the team back to the town, as any player can from anywhere. */
  private async goHome(): Promise<void> {
    const { bot } = this;
    mendNetwork();
    for (let ways = 0; game.isMaze || !game.isTown || bot.screens.length > 0; ways++) {
      if (ways === MOST_WAYS) throw new Error(`There is no way home from ${placeName()} with ${bot.screens}`);
      if (bot.screens.length > 0 || (await bot.followLessonStep())) await this.closeScreens();
      else if (game.isMaze && !game.curMap.isOver) await giveUp(bot);
      else if (game.isCamp) await bot.tap('btn_camp_end');
      else if (!game.isMaze && !game.isTown) await this.travelHome();
      await this.settle();
      if (hasLeft()) return;
    }
  }

  private async closeScreens(): Promise<void> {
    const { bot } = this;
    for (await bot.followLesson(); bot.screens.length > 0; await bot.followLesson()) {
      const top = bot.screens.at(-1)!;
      // Two screens of one name may lie over each other.
      const button = WAYS_OUT[top]?.flatMap((name) => findShown(`${top}/${name}`)).find(canTap);
      await (button ? bot.tap(button) : bot.close());
      if (hasLeft()) return;
    }
  }

  private async travelHome(): Promise<void> {
    // Its row covers the button of the map.
    if (this.bot.sees('more_row')) await this.bot.tap('btn_more');
    await travelByMap(this.bot, MAIN_MAP_ID).catch((failure) => {
      // A new hero may come in between, late on a bad network. He is greeted before the next try.
      if (this.bot.screens.at(-1) !== 'ViewGetNewHero') throw failure;
    });
  }
}

const findTaps = (): Node[] => touchableNodes().filter((node) => !node.getComponent(TouchPad) && canTap(node));

/** Puts a finger down, and returns what lifts it. */
function press(finger: number, control: Control): () => void {
  if (typeof control === 'function') return control;
  const { x, y } = control;
  input().down(finger, x, y);
  return () => input().up(finger, x, y);
}
