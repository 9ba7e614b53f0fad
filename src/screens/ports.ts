import { definePorts } from '../base/definePorts.ts';
import type { Component } from '../engine/index.ts';

/** Runs an event script on the node it is added to. */
export interface ScriptRunner extends Component {
  initCptVeskScript(script: object | null): void;
  setStartRun(runs: boolean): void;
  /** A script without such an event does nothing. */
  callEvent(name: string): void;
}

interface VeskScript {
  pause: boolean;
  getScriptData(name: string): object | null;
  /** Drops all suspended orders. Returns false if there were none. */
  clearAllSuspend(): boolean;
  endSuspend(key: string, tag?: number): void;
}

interface Battle {
  /** Whether the team has fallen on a field map and the player decides how it goes on. */
  isTeamDown(): boolean;
  /** The same, also while the team is on a run, in its camp or between two maps. */
  isTeamAway(): boolean;
}

/** What the common screens need of later layers. */
export interface Ports {
  Battle: Battle;
  /** Delivers orders that were paid but never delivered, and reports whether the platform has listed them. */
  RestoreManager: { restore(done: (isAnswered: boolean) => void): void };
  VeskScript: VeskScript;
  CptVeskScript: new () => ScriptRunner;
}

export const ports = definePorts<Ports>('screens');
