import { getTimeDateIntTag, getTimeMin } from '../../base/utils/tools/dates.ts';
import { engine } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { type Clock, type Field, NO_DAY } from '../fieldKinds.ts';
import { fieldNames, schema } from '../GameRecord.ts';
import { gameRecord } from '../live.ts';

// A device's clock or a server's reply can be wrong by a year. What the record stored meanwhile lies in the future when
// the clock is right again, and no day would begin, no producer work and no hero return until then.

const DAY = 86_400_000;

/** What each clock shows, now or some milliseconds later. */
const clocks: Record<Clock, (later: number) => number> = {
  dateTag: (later) => getTimeDateIntTag(ServerTool.timestamp + later),
  milliseconds: (later) => ServerTool.timestamp + later,
  seconds: (later) => ServerTool.secTimeStamp + later / 1000,
  deviceMinutes: (later) => getTimeMin(engine.platform.now() + later),
};

/** Not before the first reply of the server, nor on a device whose clock was never set. */
const hasPresent = (): boolean => clocks.dateTag(0) > NO_DAY;

/** The moment, or now if it lies more than a day ahead. */
export const notFarAhead = (moment: number, clock: Clock): number =>
  hasPresent() && moment > clocks[clock](DAY) ? clocks[clock](0) : moment;

/** Sets all dates and start times of the record that lie more than a day ahead to now. */
export function returnToPresent(): void {
  for (const name of fieldNames) {
    const { clock }: Field = schema[name];
    if (!clock) continue;
    const corrected = (moment: unknown) => (typeof moment === 'number' ? notFarAhead(moment, clock) : moment);
    const value = gameRecord[name];
    Object.assign(gameRecord, { [name]: Array.isArray(value) ? value.map(corrected) : corrected(value) });
  }
}
