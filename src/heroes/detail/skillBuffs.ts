import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import type { SkillData } from '../../base/tables/battle.ts';

const LINK_COLOR = '#5cd6f2';

/** The buffs that a skill gives to its hero and with its bullets, those of the skill fired along with it included. */
export function buffsOf(skill: SkillData | null): number[] {
  if (!skill) return [];
  const carried = skill.bulletId.flatMap((id) => DBManager.getBulletData(id)?.buff ?? []);
  return [...new Set([...carried, ...skill.buff, ...buffsOf(DBManager.getSkillData(skill.exSkill))])];
}

/** A buff's name as rich text; `CptClickText` explains it when it is tapped. */
export const buffLink = (id: number): string =>
  `<link=onClicked:buff_info_${id}><color=${LINK_COLOR}>[${DictManager.getString(`buff_name_${id}`)}]</color></link>`;
