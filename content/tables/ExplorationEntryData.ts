import { entryIds, REGIONS } from './kit/exploration.ts';
import { table } from './kit/table.ts';

const [MAPS, BOSS, OBJECTS] = [1, 2, 3];

export default table('ExplorationEntryData', (row) => {
  for (const { id: region, maps, boss, portals, secret } of REGIONS) {
    const [first, second, third, fourth] = entryIds(region);
    row({ id: first, type: MAPS, params: maps, progress: 40 });
    row({ id: second, type: BOSS, params: [boss], progress: 20 });
    row({ id: third, type: OBJECTS, params: portals, progress: 25 });
    row({ id: fourth, type: OBJECTS, params: [secret], progress: 15 });
  }
});
