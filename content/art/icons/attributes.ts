import type { Svg } from '../draw/svg.ts';
import type { ATTRIBUTE_ICONS } from '../names.ts';
import { emoji } from './emoji.ts';
import { functionIcons, upwards } from './functions.ts';
import { badge } from './items.ts';

/** Icons of attributes and of what talents give, by their names. */
export function attributeIcons(): Record<keyof typeof ATTRIBUTE_ICONS, Svg> {
  const { team, boss, expedition } = functionIcons();
  return {
    attack: emoji('crossed-swords'),
    attack_rate: upwards(emoji('crossed-swords')),
    hp: emoji('red-heart'),
    hp_rate: upwards(emoji('red-heart')),
    skill_speed: emoji('stopwatch'),
    critical: emoji('bullseye'),
    critical_damage: emoji('collision'),
    absorb: emoji('drop-of-blood'),
    dodge: emoji('leaf-fluttering-in-wind'),
    guard: emoji('shield'),
    recover: emoji('mending-heart'),
    move: emoji('running-shoe'),
    boss_damage: boss,
    skill: emoji('sparkles'),
    team_size: team,
    harvest: emoji('basket'),
    wood: emoji('axe'),
    ore: emoji('pick'),
    expedition_team: badge(expedition, team, 0.6),
    expedition_yield: upwards(expedition),
    expedition_cap: badge(expedition, emoji('light-bulb'), 0.56),
    presets: emoji('bookmark-tabs'),
    expedition,
  };
}
