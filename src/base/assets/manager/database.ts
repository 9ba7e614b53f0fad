import { AssetType, resetOnRestart } from '../../../engine/index.ts';
import { DBManager, type DesignAsset } from '../../data/DBManager.ts';
import { DD } from '../../data/DD.ts';
import { AD } from '../../define/AD.ts';
import { CCTools } from '../../utils/CCTools.ts';

// Kept for the whole run, so that the dictionary of another language can be built from it.
const kept = resetOnRestart<{ database: DesignAsset | null }>({ database: null });

/** Loads the design database and builds all its tables but the dictionaries; rejects when it cannot be used. */
export async function loadDataBase(): Promise<void> {
  const loaded = await CCTools.getResAsync(AD.BundleName.Data, AD.Path.Db, AssetType.Json);
  if (!loaded) throw new Error(`The bundle "${AD.BundleName.Data}" is not loaded`);
  kept.database = loaded as DesignAsset;
  if (!DBManager.initDbWithIgnore(kept.database, ...DD.ArrDictDbKey)) {
    throw new Error('The design database is not complete; the log tells what is missing');
  }
}

/** Builds tables that are not there yet. */
export function initSelectedDb(...tableNames: string[]): void {
  if (kept.database) DBManager.initSelectedDb(kept.database, ...tableNames);
}

/** Releases tables that are not needed now. */
export function releaseSelectedDb(...tableNames: string[]): void {
  if (kept.database) DBManager.releaseSelectedDb(...tableNames);
}
