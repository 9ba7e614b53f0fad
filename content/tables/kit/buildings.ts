import { around, BLOW, MAGIC, straight } from './bullets.ts';
import type { Skill } from './skills.ts';

/** Turrets that heroes summon, by their id. They fire without end, so that only the time between volleys counts. */
export const TURRETS: Readonly<Record<number, { model: string; hp: number; skill: Skill }>> = {
  10: {
    model: 'tin_turret',
    hp: 800,
    skill: {
      range: 320,
      cd: 0,
      shot: 0,
      shotCD: 0.8,
      per: 60,
      bullets: [straight('tin_cog', 14, 680, 420, { hitEff: BLOW })],
    },
  },
  11: {
    model: 'bell_post',
    hp: 1200,
    skill: {
      range: 200,
      cd: 0,
      shot: 0,
      shotCD: 2,
      per: 90,
      bullets: [around('post_bell', 200, { hits: 8, hitEff: MAGIC })],
    },
  },
};
