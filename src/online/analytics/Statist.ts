import { log } from '../../base/utils/log.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';

export const RankResultType = { Win: 0, Lose: 1, Suspend: 2 } as const;
export type RankResultType = (typeof RankResultType)[keyof typeof RankResultType];

const nowInSeconds = () => Math.floor(engine.platform.now() / 1000);

/** Custom analytics events. This base class only logs them; the object built last is the current one. */
export class Statist {
  static instance: Statist | null = null;
  private savedTime = 0;

  constructor() {
    Statist.instance = this;
  }

  saveNowTime(): void {
    this.savedTime = nowInSeconds();
  }

  /** Seconds since `saveNowTime`, which is forgotten. */
  getPassTime(): number {
    const passed = nowInSeconds() - this.savedTime;
    this.savedTime = 0;
    return passed;
  }

  sendEvent(name: string, parameters?: object): void {
    log('sendEvent', name, parameters);
  }

  sendLoadComplete(value: unknown): void {
    log('sendLoadComplete', value);
  }

  sendStageStart(stage: number): void {
    log('sendStageStart', stage);
  }

  sendStageEnd(stage: number, result: RankResultType, duration: number): void {
    log('sendStageEnd', stage, result, duration);
  }

  static {
    resetOnRestart(this);
  }
}
