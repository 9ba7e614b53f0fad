/** How the game was designed to feel, for a quick player and for a usual one. */
interface Figure {
  what: string;
  quick: number;
  usual: number;
}
const figure = (what: string, quick: number, usual: number): Figure => ({ what, quick, usual });

/** Minutes from the first start, by the moment that a player notes. */
export const MOMENTS: Readonly<Record<string, Figure>> = {
  'first fight': figure('First fight', 0.17, 0.22),
  town: figure('Wickhaven', 1.65, 1.85),
  'first level-up': figure('First level-up', 1.8, 2.05),
  'first recruit': figure('First recruit', 2.8, 3.4),
  'map 1': figure('Second map', 6, 7),
  'five heroes': figure('Five heroes', 11, 14),
  'boss 21': figure('Stumpjaw beaten', 50, 63),
  'level 10': figure('Level 10', 53, 68),
  'level 20': figure('Level 20', 168, 216),
  'map 14': figure('Last map of world 0', 204, 246),
  'boss 22': figure('World 1 opens', 222, 270),
};

/** What a player has by then. */
export const ARRIVAL = {
  level: figure('Level', 23, 23),
  recruits: figure('Recruits', 69, 69),
} as const;

/** The fights around that moment for a usual player: seconds, and percent of the team's hp that they cost. */
export const FIGHTS = [
  { what: 'Last group of world 0', foes: [1, 2, 3, 1], level: 25, seconds: 6, lost: 5 },
  { what: 'Gloomcap', foes: [22], level: 27, seconds: 50, lost: 41 },
  { what: 'First group of world 1', foes: [101, 102, 103, 101], level: 27, seconds: 8, lost: 9 },
  { what: 'Elite of world 1', foes: [111, 101, 102], level: 27, seconds: 18, lost: 16 },
] as const;

/** Whatever drifts further is worth a look. */
const TOLERANCE = 0.2;
export const drifts = (now: number, designed: number): boolean => Math.abs(now / designed - 1) > TOLERANCE;
