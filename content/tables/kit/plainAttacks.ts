import { BLOW, homing, MAGIC, onEach, PRICK, straight, strike } from './bullets.ts';
import { FROM_HAND, type Skill } from './skills.ts';

/**
 * The attacks that weapons give, from skill 1 on: a quick and a heavy form for each class, equal in damage per second.
 * A bullet has the id of its skill.
 */
export const PLAIN_ATTACKS: readonly Skill[] = [
  { range: 90, cd: 1.1, per: 80, bullets: [strike('slash', 60, { hits: 2, hitEff: BLOW })] },
  { range: 100, cd: 1.7, per: 115, bullets: [strike('cleave', 90, { hits: 3, hitEff: BLOW })] },
  { range: 330, cd: 1.05, per: 100, shootH: FROM_HAND, bullets: [straight('pebble', 14, 760, 480, { hitEff: PRICK })] },
  {
    range: 360,
    cd: 1.6,
    per: 120,
    shootH: FROM_HAND,
    bullets: [straight('arrow', 20, 620, 480, { hits: 2, hitEff: PRICK })],
  },
  {
    range: 290,
    cd: 1.4,
    per: 75,
    shootH: FROM_HAND,
    bullets: [homing('drop', 16, 420, 260, { hits: 2, hitEff: MAGIC })],
  },
  { range: 270, cd: 2.1, per: 90, bullets: [onEach('blast', 90, { hits: 4, hitEff: MAGIC })] },
];

/** The attack of a weapon: odd tiers, counted from 1, are quick and even ones heavy. */
export const plainAttack = (job: number, tier: number) => 2 * job + (tier % 2 === 1 ? 1 : 2);
