import { TOWN_NEWS_TAGS } from '../../../content/scripts/teach/unlocks.ts';
import { type Fault, startTestServer, type TestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { replaceMembers } from '../../../src/base/utils/replaceMembers.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { isBattleRunning } from '../../../src/battle/running.ts';
import { samplePlayer } from '../../../src/dev/samplePlayer.ts';
import { engine, input, type Node } from '../../../src/engine/index.ts';
import type { Page } from '../../../src/engine/platform/Platform.ts';
import { silentPage } from '../../../src/engine/platform/silentPage.ts';
import { seeded } from '../../../src/engine/platform/testPlatform.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { bootGame } from '../../../tools/game.ts';
import { Bot } from './Bot.ts';
import { objectsHere } from './objects.ts';
import { canTap, middleOf, pathOf, touchableNodes } from './sight.ts';
import { findWrongCount } from './soundness.ts';

export const STAGES = ['new', 'middle', 'late'] as const;
export type Stage = (typeof STAGES)[number];

const FAULTS: readonly Fault[] = ['down', 'lostReply', 'silence', 'http500', 'notJson'];
const HOUR = 3_600_000;
/** Seconds for which the game may take no input: as long as a request waits for its reply. */
const LONGEST_BLOCK = 15.5;
const FINGERS = [3, 4];
const REMEMBERED_STEPS = 12;

/** Plays at random, alike for each seed, and throws as soon as the game is in a state that it must never be in. */
export class Monkey {
  /** The screens that it has seen. */
  readonly seen = new Set<string>();
  private readonly random: () => number;
  private readonly trail: string[] = [];
  private server!: TestServer;
  private bot!: Bot;
  private hasLeft = false;
  private crash: Error | undefined;

  /** What it does, and how often in a thousand steps. */
  private readonly moves: [weight: number, move: () => Promise<void>][] = [
    [660, () => this.tapSomething()],
    [120, () => this.tapTogether()],
    [60, () => this.tapAnywhere()],
    [70, () => this.drag()],
    [45, () => this.walk()],
    [30, () => this.closeScreen()],
    [9, () => this.spoilNetwork()],
    [3, () => this.skipHours()],
    [3, () => this.reload()],
  ];

  constructor(
    private readonly stage: Stage,
    private readonly seed: number,
  ) {
    this.random = seeded(seed);
  }

  async play(steps: number): Promise<void> {
    // Game code that catches a crash reports it on the console.
    const error = (...values: unknown[]) => {
      this.crash ??= values.find((value): value is Error => isCrash(value));
    };
    const restore = replaceMembers(console, { log() {}, info() {}, debug() {}, warn() {}, error });
    let step = 0;
    try {
      await this.begin();
      for (; step < steps; step++) await this.step();
      await this.reload();
    } catch (cause) {
      const where = `${this.stage} player, seed ${this.seed}, step ${step}`;
      throw new Error(`${cause}\n${where}, after:\n  ${this.trail.join('\n  ')}`, { cause });
    } finally {
      restore();
    }
  }

  private async begin(): Promise<void> {
    this.server = await startTestServer({ now: () => engine.platform.now() });
    await this.start();
    if (this.stage === 'new') return;
    advancePlayer(this.stage);
    await this.reload();
  }

  private async start(): Promise<void> {
    const before = this.bot?.run.platform;
    const leave = () => {
      this.hasLeft = true;
      return () => {};
    };
    const page: Page = { ...silentPage, ask: async () => this.pick([-1, 0, 0, 1, 2]), showEnd: leave, reload: leave };
    const changes = { page, random: seeded(this.random() * 2 ** 31), ...(before && { time: before.time }) };
    this.server.recover();
    this.hasLeft = false;
    this.bot = new Bot(await bootGame({ server: this.server, stored: before?.stored }, changes));
  }

  private async step(): Promise<void> {
    let lot = this.random() * 1000;
    const [, move] = this.moves.find(([weight]) => {
      lot -= weight;
      return lot < 0;
    })!;
    await move();
    await this.waitForInput();
    if (this.crash) throw this.crash;
    const wrongCount = findWrongCount();
    if (wrongCount) throw new Error(wrongCount);
    for (const screen of this.bot.screens) this.seen.add(screen);
    if (this.hasLeft) await this.start();
  }

  private async waitForInput(): Promise<void> {
    const takesInput = () => this.hasLeft || this.bot.canSteer || touchableNodes().some(canTap);
    const describe = () => {
      const cover = input().find(engine.visibleSize.width / 2, engine.visibleSize.height / 2);
      return `the game takes input, which now goes to ${cover && pathOf(cover)}`;
    };
    await this.bot.until(takesInput, LONGEST_BLOCK, describe);
  }

  // --- moves

  private findSomething(): Node | undefined {
    const nodes = touchableNodes();
    // Of a long list of candidates, few have to be tried.
    for (let tries = 0; tries < 200 && nodes.length > 0; tries++) {
      const node = this.pick(nodes);
      if (canTap(node)) return node;
    }
  }

  private async tapSomething(): Promise<void> {
    const node = this.findSomething();
    if (!node) return this.tapAnywhere();
    this.note(`tap ${pathOf(node)}`);
    await this.tap(middleOf(node));
  }

  /** Two fingers go down on two controls, and are lifted in the same frame or soon after each other. */
  private async tapTogether(): Promise<void> {
    const [first, second] = [this.findSomething(), this.findSomething()];
    if (!first || !second) return this.tapAnywhere();
    this.note(`tap ${pathOf(first)} and ${pathOf(second)}`);
    const places = [first, second].map(middleOf);
    for (const [finger, { x, y }] of places.entries()) input().down(FINGERS[finger], x, y);
    for (const [finger, { x, y }] of places.entries()) {
      await this.bot.wait(this.pick([0, 0, 1, 8]) / 60);
      input().up(FINGERS[finger], x, y);
    }
    await this.bot.wait(this.pick([1, 8, 24]) / 60);
  }

  private async tapAnywhere(): Promise<void> {
    const place = this.place();
    this.note(`tap at ${place.x}, ${place.y} on ${this.bot.screens}`);
    await this.tap(place);
  }

  private async tap({ x, y }: { x: number; y: number }): Promise<void> {
    input().down(FINGERS[0], x, y);
    input().up(FINGERS[0], x, y);
    await this.bot.wait(this.pick([1, 1, 3, 8, 24]) / 60);
  }

  private async drag(): Promise<void> {
    const [from, to] = [this.place(), this.place()];
    this.note(`drag from ${from.x}, ${from.y} to ${to.x}, ${to.y} on ${this.bot.screens}`);
    input().down(FINGERS[0], from.x, from.y);
    input().move(FINGERS[0], to.x, to.y);
    await this.bot.wait(this.pick([2, 10, 40]) / 60);
    input().up(FINGERS[0], to.x, to.y);
    await this.bot.wait(1 / 60);
  }

  /** Chance alone would hardly ever reach a house or a portal. */
  private async walk(): Promise<void> {
    const { bot } = this;
    const object = isBattleRunning() && bot.canSteer ? this.pick(objectsHere()) : undefined;
    if (!object) return;
    this.note(`walk to object ${object.id}`);
    for (let glances = 0; glances < 60 && object.isValid && bot.canSteer && !object.info?.node.active; glances++) {
      await bot.stepTowards(object.node.position);
    }
    bot.steer(null);
  }

  /** A tap beside the content, without which it would sink ever deeper into screens. */
  private async closeScreen(): Promise<void> {
    this.note(`tap beside ${this.bot.screens}`);
    await this.tap({ x: 8, y: 12 });
  }

  private async spoilNetwork(): Promise<void> {
    const [fault, times] = [this.pick(FAULTS), this.pick([1, 1, 3])];
    this.note(`network: ${fault}, ${times} times`);
    this.server.fail('*', fault, times);
  }

  private async skipHours(): Promise<void> {
    const hours = this.pick([1, 13, 24, 24 * 7]);
    this.note(`skip ${hours} hours on ${this.bot.screens}`);
    this.bot.run.platform.time += hours * HOUR;
    await this.bot.wait(1);
  }

  private async reload(): Promise<void> {
    this.note(`reload on ${this.bot.screens}`);
    // Loading also brings the season, the day and the best power up to date.
    MainHeroManager.calcAllProp();
    GRecord.refreshRecordDaily();
    const saved = GRecord.getRecordString();
    GRecord.loadRecordData(JSON.parse(saved));
    const [before, after] = [JSON.parse(saved), JSON.parse(GRecord.getRecordString())];
    const changed = Object.keys(before).filter((key) => JSON.stringify(before[key]) !== JSON.stringify(after[key]));
    if (changed.length > 0) throw new Error(`The record loads back with another ${changed}`);
    await this.start();
  }

  // --- chance

  private pick<T>(choices: readonly T[]): T {
    return choices[Math.floor(this.random() * choices.length)];
  }

  private place() {
    const { width, height } = engine.visibleSize;
    return { x: Math.floor(this.random() * width), y: Math.floor(this.random() * height) };
  }

  private note(step: string): void {
    if (this.trail.push(step) > REMEMBERED_STEPS) this.trail.shift();
  }
}

/** A mistake in the code, as opposed to a network that failed. */
const isCrash = (value: unknown): boolean =>
  (value instanceof TypeError || value instanceof RangeError) && value.message !== 'fetch failed';

/** Gives a new player the town, the goods and the finished lessons of some weeks or months. */
export function advancePlayer(stage: Exclude<Stage, 'new'>): void {
  samplePlayer();
  const lessons = stage === 'late' ? Array.from({ length: 60 }, (_, tag) => tag) : [0, 1, 2, 3, 4, 5];
  for (const tag of [...lessons, ...TOWN_NEWS_TAGS]) VeskScript.setEventTag(tag, 1);
  for (const func of Object.values(GD.FuncId)) GRecord.unlockFunc(func, false, false);
  for (let id = ObjectId.TalentHall; id <= ObjectId.Dispatch; id++) GRecord.setIaOpen(id, 1);
  for (let id = ObjectId.FirstTutorial; id <= ObjectId.LastTutorial; id++) GRecord.setIaOpen(id, 1);
  for (const { world, iaPortal } of rowsOf('RankData')) if (world === 0) GRecord.setIaOpen(iaPortal, 1);
  GRecord.setMainTask(stage === 'late' ? 60 : 30, 0);
  if (stage === 'late') {
    GRecord.setUserLv(60, false);
    for (const { id, dropId, visible } of rowsOf('CurrencyData')) {
      if (visible && id !== GD.ItemId.Exp)
        GRecord.addResItem(id, dropId < 0 ? 50_000 : 2, { save: false, toast: false });
    }
  }
  GRecord.saveGameRecord();
}
