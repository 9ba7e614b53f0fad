import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Point } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';

const { ChallengeType, ResType, TeamId } = GD;

/** One item, or one map, that a run costs. It is taken before the run starts, or only by its victory. */
interface Ticket {
  type: GD.ResType;
  id: number;
  isForVictory?: boolean;
}

/** The stages in random order, but the last one always last. */
function stageOrder(count: number): number[] {
  const order = Array.from({ length: count }, (_, index) => index);
  for (let place = 0; place < count - 1; place++) {
    const other = JSTools.randomInt(0, count - 2);
    [order[place], order[other]] = [order[other], order[place]];
  }
  return order;
}

/** What a mode decides about its run. What it leaves out has the value of a plain run. */
export type RunContext = Partial<Omit<Run, 'mazeId' | 'heroMazePos' | 'mazeIdxs' | 'takeTicket'>>;

/** All that belongs to one run through a maze. `enterMazeMap` makes it; `game.run` is null outside a run. */
export class Run {
  /** The mode; `Null` for a plain maze. */
  readonly curChallenge: GD.ChallengeType = ChallengeType.Null;
  /** The mode's row: its level, floor or day. */
  readonly curChId: number = 0;
  readonly curChTower: number = 0;
  /** The team that plays it. */
  readonly curTeam: number = TeamId.All;
  /** The team's attributes for this run alone, each with its value. */
  readonly bonuses: readonly (readonly [property: number, value: number])[] = [];
  readonly ticket: Ticket | null = null;
  /** Whether the server has to accept the record before the run starts. */
  readonly waitsForServer: boolean = false;
  /** A sweep pays like a victory, but nobody plays it. */
  readonly isSweep: boolean = false;
  /** Whether a boss run uses the extra-reward ticket. */
  readonly curChEx: boolean = false;
  /** The time until which the damage of a boss run counts, by the server's clock. The next boss comes then. */
  readonly endTime: number = Number.POSITIVE_INFINITY;
  /** The damage thresholds of a boss run, rising. */
  readonly chDmgs: readonly number[] = [];
  /** The bosses drawn for an abyss run, as enemy ids; -1 for none. */
  readonly boss1: number = -1;
  readonly boss2: number = -1;
  /** Multiplies the rewards. */
  curChRate = 1;
  /** The maze that continuous runs repeat, or -1. */
  continuousMaze = -1;

  /** Where the team returns to on the field map. */
  heroMazePos: Point = { x: 0, y: 0 };
  /** The order in which the maze's stages are played. */
  readonly mazeIdxs: readonly number[];

  constructor(
    readonly mazeId: number,
    context: RunContext = {},
  ) {
    Object.assign(this, context);
    this.mazeIdxs = stageOrder(DBManager.getMazeData(mazeId)?.maps.length ?? 0);
  }

  /** Returns false if the player has no ticket left. */
  takeTicket(): boolean {
    if (!this.ticket) return true;
    const { type, id, isForVictory } = this.ticket;
    return GRecord.savingOnce(() => {
      const take = () => (type === ResType.Map ? GRecord.reduceResMap(id) : GRecord.reduceResItem(id, 1));
      return isForVictory ? take() : GRecord.holdTicket(type, id, take);
    });
  }
}
