import { TakeDataKey } from '../base/host/TakeDataKey.ts';
import { VeskJsb } from '../base/host/VeskJsb.ts';
import { CCTools } from '../base/utils/CCTools.ts';

const KEY = 'IS_NEW_RECORD';

/** True until a start on this device has reached the game. */
const isFirstRun = (): boolean => CCTools.loadRecord<{ isNew: boolean }>(KEY)?.isNew ?? true;

export const endFirstRun = (): void => void CCTools.saveRecord({ isNew: false }, KEY);

/** Tells the host how far a first start has come. */
export function reportFirstRunStep(step: string): void {
  if (isFirstRun()) VeskJsb.takeDataStr(TakeDataKey.loading_step_new, step);
}
