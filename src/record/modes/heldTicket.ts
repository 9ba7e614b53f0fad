import type { GD } from '../../base/define/GD.ts';
import { gameRecord } from '../live.ts';
import { grant } from '../resources/gains.ts';
import { passTime } from '../saving/play.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';

// A run takes its ticket before the server is asked and the first stage stands. Until then the record notes it, so that
// a game that is closed in between gives it back. Taking and noting it, or giving it back, are one save, and no play.

/** Notes the ticket that `take` takes; false if there is none. Call it within `savingOnce`. */
export const holdTicket = (type: GD.ResType, id: number, take: () => boolean): boolean =>
  passTime(() => {
    const isTaken = take();
    if (isTaken) gameRecord.heldTicket = [type, id];
    return isTaken;
  });

/** The run has begun: from now on nothing gives its ticket back. Call it before the run can bring anything. */
export function spendTicket(): void {
  if (gameRecord.heldTicket.length === 0) return;
  gameRecord.heldTicket = [];
  saveGameRecord();
}

/** Gives back the ticket of a run that has not begun, if there is one. */
export function returnTicket(): void {
  const [type, id] = gameRecord.heldTicket;
  if (type === undefined || id === undefined) return;
  savingOnce(() =>
    passTime(() => {
      gameRecord.heldTicket = [];
      grant([{ type, id, count: 1 }], { toast: false });
    }),
  );
}
