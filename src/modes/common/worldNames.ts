import { DictManager } from '../../base/data/DictManager.ts';

/** A world is named after its gate, the object with this id plus its number. */
const FIRST_GATE = 990;

export const worldName = (world: number): string => DictManager.getString(`ia_name_${FIRST_GATE + world}`);

export const difficultyName = (level: number): string => DictManager.getFormatString('lb_world_lv', level + 1);

/** The path of a world's wide picture. */
export const worldPicture = (world: number): string => `texture/ui/travel/world${world}`;
