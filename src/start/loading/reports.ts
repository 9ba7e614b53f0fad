import { TakeDataKey } from '../../base/host/TakeDataKey.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { AFUtils } from '../../online/AFUtils.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { reportFirstRunStep } from '../firstRun.ts';

/** What the host's analytics call each step; the last entry stands for the running game. */
const HOST_STEPS = [6, 7, 3, 4, 5, 8, 9, 10, 11];
/** The first-run funnel has two more steps before these. */
const FIRST_RUN_OFFSET = 2;

export function reportStep(step: number): void {
  TDUtils.funnelStart(step);
  VeskJsb.tdEvent('load_step', 'step', String(HOST_STEPS[step]));
  reportFirstRunStep(String(HOST_STEPS[step] + FIRST_RUN_OFFSET));
  if (step === 0) ChannelConfig.whenReady(AFUtils.loadingStart);
}

export function reportLaunched(isNewUser: boolean): void {
  reportStep(HOST_STEPS.length - 1);
  AFUtils.loadingComplete();
  VeskJsb.takeData(TakeDataKey.loading_complete);
  if (isNewUser) VeskJsb.takeData(TakeDataKey.loading_complete_new);
}
