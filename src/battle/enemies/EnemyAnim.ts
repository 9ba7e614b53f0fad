/** The clips of enemies. A model may have further ones for its script. */
export const EnemyAnim = {
  IDLE: 'idle',
  MOVE: 'move',
  ATTACK: 'attack',
  SKILL1: 'skill_1',
  SKILL2: 'skill_2',
  FLY: 'fly',
  DEATH: 'death',
  /** Hero models call their death clip this. */
  DEAD: 'dead',
} as const;
