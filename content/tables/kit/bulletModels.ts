import { ARMED } from './armed.ts';
import type { Bullet } from './bullets.ts';
import { HERO_SKILLS } from './heroSkills.ts';

const modelsOf = ({ model, drops }: Bullet): string[] => [model, ...(drops ? modelsOf(drops) : [])];

/** The prefab names of all bullets. */
export function bulletModels(): string[] {
  const heroSkills = Object.values(HERO_SKILLS).flat();
  const skills = [
    ...ARMED.flatMap((armed) => armed.skills),
    ...heroSkills,
    ...heroSkills.flatMap(({ also }) => also ?? []),
  ];
  return [...new Set(skills.flatMap(({ bullets = [] }) => bullets.flatMap(modelsOf)))];
}
