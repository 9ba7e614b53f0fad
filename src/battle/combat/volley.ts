import type { SkillData } from '../../base/tables/battle.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { VolleyType } from './kinds.ts';

/** The bullets of a skill. The list of a patch holds what is added to each id. */
export const patchedBulletIds = (skill: SkillData, patch: SkillData | null): number[] =>
  skill.bulletId.map((id, index) => id + (patch?.bulletId[index] ?? 0));

/** Those of a skill's bullets that one volley fires; `turn` is the position whose turn it is. */
export function idsOfVolley(ids: readonly number[], volleyType: number, turn: number): readonly number[] {
  if (volleyType === VolleyType.All || ids.length === 0) return ids;
  if (volleyType === VolleyType.Random) return [ids[JSTools.randomInt(0, ids.length - 1)]];
  return volleyType === VolleyType.InTurn ? [ids[turn % ids.length]] : [];
}
