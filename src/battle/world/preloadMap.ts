import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { AssetType, assets, reportError } from '../../engine/index.ts';
import { BulletManager } from '../combat/BulletManager.ts';
import type { Run } from '../director/Run.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import type { GameMap } from './GameMap.ts';
import { resolveEnemyId } from './spawning.ts';

/** Panel, name label, portable gate and chest can appear on any map. */
const COMMON_OBJECTS = ['info', 'lb_name', 'portal_0', 'chest_0'];

/** Loads everything that the map's `init` creates. Rejects if a download fails. */
export async function preloadMap(map: GameMap, run: Run | null): Promise<void> {
  await Promise.all([loadCollectionRes(map), loadInteractRes(map), loadEnemyRes(map, run)]);
}

const idsIn = (map: GameMap, layer: string): number[] => map.placeholders(layer).map(({ name }) => Number(name));

/** Names without a prefab are skipped; the content check reports those. */
async function loadPrefabs(folder: string, names: readonly (string | undefined)[]): Promise<void> {
  const bundle = await assets.loadBundle(AD.BundleName.Game);
  const paths = [...new Set(names)].filter((name) => !JSTools.isNullStr(name)).map((name) => folder + name);
  await Promise.all(paths.filter((path) => bundle.typeOf(path)).map((path) => bundle.load(path, AssetType.Prefab)));
}

function loadCollectionRes(map: GameMap): Promise<void> {
  const models = idsIn(map, 'collection').map((id) => DBManager.getCollectionData(id)?.model);
  return loadPrefabs(AD.Path.PrefabCollection, models);
}

function loadInteractRes(map: GameMap): Promise<void> {
  const rows = idsIn(map, 'interact').map((id) => DBManager.getInteractData(id));
  return loadPrefabs(AD.Path.PrefabInteract, [...COMMON_OBJECTS, ...rows.flatMap((row) => [row?.prefab, row?.iaPf])]);
}

/** Also records the map's enemy slots. Bullets load in the background. */
async function loadEnemyRes(map: GameMap, run: Run | null): Promise<void> {
  const { maze } = map;
  map.enemyPos = map.placeholders('enemy').map(({ position }) => position);
  map.enemyIds = idsIn(map, 'enemy').map((number) => (maze ? maze.enemies[number] : number));
  const ids = [...new Set(map.enemyIds)].map((id) => resolveEnemyId(id, run));
  const skills = ids.flatMap((id) => DBManager.getEnemyModuleData(id)?.skills ?? []);
  for (const skill of skills) BulletManager.loadSkill(skill).catch(reportError);
  await Promise.all(ids.map(EnemyManager.loadEnemy));
}
