import { FIELD_MAPS, TOWN } from '../../content/tables/kit/fieldMaps.ts';
import type { FightSetup } from '../../src/dev/Fight.ts';

/** A team that survives a short stay anywhere. */
export const TRAVELLERS: FightSetup = { map: TOWN, heroes: [10, 20, 30, 40, 50], level: 200 };

/** The lair of every world, where its boss is, and then home. */
export const TOUR = [...new Map(FIELD_MAPS.map(({ world, id }) => [world, id])).values(), TOWN];
