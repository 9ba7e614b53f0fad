import { Buff } from './buffs.ts';
import { around, BLOW, boomerang, homing, MAGIC, orbit, PRICK, straight, strike, toHurt, toTeam } from './bullets.ts';
import type { Skill } from './skills.ts';

interface Relic {
  /** What it adds to its hero. */
  gives: 'attack' | 'hp';
  /** The icons of its four parts. */
  parts: readonly [string, string, string, string];
  /** It waits for `cd` seconds, and then for the next attack of its hero. */
  skill: Skill;
}

/** The relics, in the order of their ids. Their bullets never seek targets by range: a relic has none. */
export const RELICS: readonly Relic[] = [
  {
    gives: 'attack',
    parts: ['sewing-needle', 'magnifying-glass-tilted-left', 'dvd', 'chains'],
    skill: {
      cd: 6,
      per: 120,
      bltNum: 2,
      bltAngle: 40,
      bullets: [homing('wrong_turn', 14, 480, 300, { hitEff: PRICK })],
    },
  },
  {
    gives: 'hp',
    parts: ['oyster', 'coral', 'ring-buoy', 'postal-horn'],
    skill: { cd: 7.5, per: 120, bltNum: 2, bullets: [toHurt('old_song')] },
  },
  {
    gives: 'attack',
    parts: ['brick', 'rock', 'fire', 'clamp'],
    skill: {
      cd: 7.5,
      per: 200,
      bullets: [strike('hot_heart', 90, { hits: 5, buff: [Buff.Burn], hitEff: MAGIC })],
    },
  },
  {
    gives: 'hp',
    parts: ['crystal-ball', 'snowflake', 'evergreen-tree', 'hut'],
    skill: {
      cd: 7,
      per: 120,
      bullets: [around('little_winter', 150, { hits: 8, buff: [Buff.Chill], hitEff: MAGIC })],
    },
  },
  {
    gives: 'attack',
    parts: ['footprints', 'ribbon', 'ring', 'bell'],
    skill: { cd: 6, per: 140, bullets: [boomerang('comes_back', 30, 1.2, 300, { hits: 8, hitEff: BLOW })] },
  },
  {
    gives: 'hp',
    parts: ['framed-picture', 'mirror', 'old-key', 'paintbrush'],
    skill: { cd: 9.5, bltNum: 4, bullets: [toTeam('other_side', { per: 0, buff: [Buff.Shield] })] },
  },
  {
    gives: 'attack',
    parts: ['gear', 'hourglass-not-done', 'crown', 'watch'],
    skill: {
      cd: 11,
      per: 140,
      bullets: [strike('five_to_never', 110, { hits: 4, buff: [Buff.Stun], hitEff: MAGIC })],
    },
  },
  {
    gives: 'hp',
    parts: ['flying-disc', 'hook', 'spoon', 'tumbler-glass'],
    skill: { cd: 9.5, per: 130, bltNum: 5, bullets: [toHurt('one_more_sip')] },
  },
  {
    gives: 'attack',
    parts: ['cherry-blossom', 'cactus', 'fallen-leaf', 'open-book'],
    skill: {
      cd: 7.5,
      per: 70,
      bltNum: 4,
      bltAngle: 90,
      bullets: [orbit('late_thorns', 26, 5, 100, { hits: 6, hitEff: PRICK })],
    },
  },
  {
    gives: 'hp',
    parts: ['jar', 'bottle-with-popping-cork', 'label', 'droplet'],
    skill: { cd: 11, bltNum: 6, bullets: [toTeam('soft_weather', { per: 0, buff: [Buff.Shield] })] },
  },
  {
    gives: 'attack',
    parts: ['fire', 'chopsticks', 'package', 'sparkles'],
    skill: {
      cd: 9.5,
      per: 110,
      bltNum: 8,
      bltAngle: 45,
      bullets: [straight('let_there_be', 18, 520, 420, { hits: 3, buff: [Buff.Burn], hitEff: MAGIC })],
    },
  },
];
