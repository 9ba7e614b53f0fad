import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';
import { samplePurse } from '../house/sampleSetup.ts';

const HOUR = 3_600_000;

/** `hoursOut` says for how long the heroes of the first slots have been away. */
const dock = (teamLevel: number, openSlots: number, hoursOut: readonly number[]) => () => {
  samplePurse(teamLevel);
  const heroes = GRecord.getAllOwnHero();
  gameRecord.afkV = 1;
  gameRecord.afkIndex = openSlots - 1;
  gameRecord.afkIdArr = hoursOut.map((_, slot) => heroes[slot].id);
  gameRecord.afkTimeArr = hoursOut.map((hours) => ServerTool.timestamp - hours * HOUR);
  opening('ViewOfflineAfk', (view) => view.initView())();
};

export default {
  ViewOfflineAfk: dock(32, 4, [9, 2.4, 0.01]),
  'ViewOfflineAfk-empty': dock(10, 1, []),
  'ViewOfflineAfk-max': () => {
    const heroes = GRecord.getAllOwnHero().slice(0, 10);
    pretend(GRecord, { checkAdFree: () => true, getAllOwnHero: () => heroes });
    dock(100, 10, [9, 1.2, 2.3, 0.01, 7.99, 4.5, 9, 3.1, 6.4, 0.8])();
  },
} satisfies Samples;
