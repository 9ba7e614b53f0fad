import { GRecord } from '../../record/GRecord.ts';
import { pretend } from '../../screens/samples.ts';

/** A sample that shows a player of this level. */
export const atLevel = (level: number, open: () => void) => (): void => {
  pretend(GRecord, { getUserLv: () => level });
  open();
};
