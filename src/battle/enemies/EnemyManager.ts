import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { EnemyModuleData } from '../../base/tables/battle.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { error } from '../../base/utils/log.ts';
import { removeElement } from '../../base/utils/tools/lists.ts';
import { AssetType, resetOnRestart } from '../../engine/index.ts';
import type { Enemy } from './Enemy.ts';
import { EnemyType } from './rules.ts';

const prefabOf = ({ type, model }: EnemyModuleData): string =>
  AD.Path.PrefabEnemy + (type === EnemyType.Hero ? 'emy_hero' : model);

const loadPrefab = (path: string) => CCTools.getResAsync(AD.BundleName.Game, path, AssetType.Prefab);

/** The design row of an enemy; a missing one is logged. */
export function findEnemyRow(id: number): EnemyModuleData | null {
  const row = DBManager.getEnemyModuleData(id);
  if (!row) error(`can not find enemy module data ${id}`);
  return row;
}

/** Creates enemies and keeps the list of them, for all maps. */
export class EnemyManager {
  static enemys: Enemy[] = [];
  /** Numbers the script runners, so that each suspends under keys of its own. */
  static enemyScriptId = 0;

  static get enemyCount(): number {
    return EnemyManager.enemys.length;
  }

  /** Loads what `addEnemy` needs. */
  static async loadEnemy(id: number): Promise<void> {
    const row = DBManager.getEnemyModuleData(id);
    if (!row) return;
    await loadPrefab(prefabOf(row));
    if (row.type === EnemyType.Hero) await loadPrefab(AD.Path.PrefabHeroModule + row.model);
  }

  /** Creates an enemy whose prefab is loaded. The caller gives it a place, a level and a map. */
  static addEnemy(id: number): Enemy | null {
    const row = findEnemyRow(id);
    const enemy = row && VeskAssetManager.getAndCreatePf(prefabOf(row))?.getComponent<Enemy>('Enemy');
    if (!enemy) return null;
    EnemyManager.enemys.push(enemy);
    enemy.init(id);
    return enemy;
  }

  static async addEnemyAsync(id: number): Promise<Enemy | null> {
    await EnemyManager.loadEnemy(id);
    return EnemyManager.addEnemy(id);
  }

  static removeEnemy(enemy: Enemy): void {
    removeElement(EnemyManager.enemys, enemy);
  }

  static clear(): void {
    for (const enemy of [...EnemyManager.enemys]) enemy.remove();
  }

  static {
    resetOnRestart(this);
  }
}
