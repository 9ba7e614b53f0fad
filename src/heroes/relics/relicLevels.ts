import { DBManager } from '../../base/data/DBManager.ts';

/** How much of its material raises a relic from this level; 0 for one that is not active or at the top. */
export const levelUpCost = (level: number): number => (level > 0 ? (DBManager.getUpgradeData(level)?.countM ?? 0) : 0);
