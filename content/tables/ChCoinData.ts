import { GD } from '../../src/base/define/GD.ts';
import enemies from './EnemyModuleData.ts';
import { worldAt } from './kit/fieldMaps.ts';
import { CHALLENGE_LEVELS, vaultLevel, vaultMaze } from './kit/mazes.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

/** The elite of the world that the level is like. */
function guardOf(level: number): string {
  const id = 100 * worldAt(vaultLevel(level)) + 11;
  return enemies.rows.find((foe) => foe.id === id)?.model ?? 'null';
}

export default table('ChCoinData', (row) => {
  for (const id of CHALLENGE_LEVELS) {
    row({ id, mazeId: vaultMaze(id), awards: [item(GD.ItemId.Coin, 200 + 60 * id)], prefab: guardOf(id) });
  }
});
