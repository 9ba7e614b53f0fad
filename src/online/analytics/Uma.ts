import { CD } from '../../base/define/CD.ts';
import { log } from '../../base/utils/log.ts';
import { engine } from '../../engine/index.ts';
import { RankResultType, Statist } from './Statist.ts';

/** The analytics object of a mini-game runtime, as far as the game uses it. */
export interface UmaKit {
  setOpenid?(id: string): void;
  setAnonymousid?(id: string): void;
  trackEvent(name: string, parameters?: object): void;
  stage: { onStart(stage: object): void; onEnd(stage: object): void };
}

const stageOf = (id: number) => ({ stageId: String(id), stageName: String(id) });

/** Sends custom events to the analytics of the WeChat and Byte runtimes; elsewhere it does nothing. */
export class Uma extends Statist {
  private readonly kit: UmaKit | undefined;

  constructor(platform: CD.PlatformType) {
    super();
    if (platform !== CD.PlatformType.WeChat && platform !== CD.PlatformType.Byte) return;
    const host: { uma?: UmaKit } = engine.platform.host ?? {};
    this.kit = host.uma;
    log('uma found:', this.kit !== undefined);
  }

  setOpenid(id: string): void {
    this.kit?.setOpenid?.(id);
  }

  setAnonymousId(id: string): void {
    this.kit?.setAnonymousid?.(id);
  }

  override sendEvent(name: string, parameters?: object): void {
    this.kit?.trackEvent(name, parameters);
  }

  override sendStageStart(stage: number): void {
    this.kit?.stage.onStart(stageOf(stage));
  }

  override sendStageEnd(stage: number, result: RankResultType, duration: number): void {
    const event = result === RankResultType.Win ? 'complete' : 'fail';
    this.kit?.stage.onEnd({ ...stageOf(stage), event, _um_sdu: duration });
  }
}
