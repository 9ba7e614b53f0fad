/** The clips of every hero model. */
export const HeroAnim = {
  IDLE: 'idle',
  MOVE: 'move',
  ATTACK: 'attack',
  SKILL1: 'skill1',
  SKILL2: 'skill2',
  HURT: 'hurt',
  DEAD: 'dead',
  /** Chopping wood. */
  COLLECT1: 'collect1',
  /** Mining. */
  COLLECT2: 'collect2',
  /** Poses for standing about: waving, dozing and dancing. */
  PLACE1: 'place1',
  PLACE2: 'place2',
  PLACE3: 'place3',
} as const;
export type HeroAnim = (typeof HeroAnim)[keyof typeof HeroAnim];
