import { DBManager } from '../../../src/base/data/DBManager.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { CCTools } from '../../../src/base/utils/CCTools.ts';
import { openBuildingScreen } from '../../../src/battle/objects/buildingScreens.ts';
import { engine } from '../../../src/engine/index.ts';
import type { GameRecord } from '../../../src/record/GameRecord.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

const LESSON_TAGS = [18, 19, 21];

interface Player {
  level?: number;
  heroes?: readonly number[];
  items?: Readonly<Record<number, number>>;
  map?: number;
  /** Whether the lessons of the houses are still to come. */
  lessons?: boolean;
  prepare?: () => void;
}

export async function startPlayer({ level = 30, heroes, items = {}, map, lessons, prepare }: Player): Promise<Bot> {
  const setUp = () => {
    GRecord.setUserLv(level, false);
    for (const [item, count] of Object.entries(items)) GRecord.setResItem(Number(item), count, false);
    if (!lessons) for (const tag of LESSON_TAGS) VeskScript.setEventTag(tag, 1);
    prepare?.();
  };
  return new Bot((await startFight({ heroes, map, prepare: setUp })).run);
}

/** Puts up houses of the town, and moves the main task on to where they can be used. */
export function build(...houses: number[]): void {
  const tasks = houses.map((house) => DBManager.getInteractData(house)?.taskId ?? 0);
  GRecord.setMainTask(Math.max(0, ...tasks), 0);
  for (const house of houses) GRecord.setIaOpen(house, 1);
}

export async function enter(bot: Bot, view: number): Promise<void> {
  openBuildingScreen(view);
  await bot.until(() => bot.screens.length > 0);
  await bot.wait(0.4);
}

/** Moves the device's clock, forward or back. */
export function shiftClock(milliseconds: number): void {
  const { platform } = engine;
  const now = platform.now.bind(platform);
  stub(platform, { now: () => now() + milliseconds });
}

/** Every state of the record that reaches storage from now on. */
export function watchSaves(): GameRecord[] {
  const saves: GameRecord[] = [];
  stub(CCTools, {
    saveRecord(record) {
      if (record === gameRecord) saves.push(structuredClone(gameRecord));
      return true;
    },
  });
  return saves;
}

export const owned = (...items: number[]): number[] => items.map((item) => GRecord.getResItemCount(item));
