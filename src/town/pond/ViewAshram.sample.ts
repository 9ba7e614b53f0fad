import { GRecord } from '../../record/GRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { AshramManager } from '../../record/town/AshramManager.ts';
import { opening, type Samples } from '../../screens/samples.ts';

const HOUR = 3_600_000;

/** `hoursIn` says for how long the heroes of the first slots have trained. */
const pond = (openSlots: number, hoursIn: readonly number[]) => () => {
  gameRecord.ashramLv = openSlots;
  gameRecord.ashramHero.fill(-1);
  const heroes = GRecord.getAllOwnHero();
  for (const [slot, hours] of hoursIn.entries()) {
    AshramManager.autoSetAshramHero(heroes[slot].id, false);
    GRecord.addAshramTime(slot, hours * HOUR, false);
  }
  opening('ViewAshram')();
};

export default {
  ViewAshram: pond(3, [2.2, 0.1]),
  'ViewAshram-empty': pond(1, []),
  'ViewAshram-max': pond(4, [30, 30, 5.9, 30]),
} satisfies Samples;
