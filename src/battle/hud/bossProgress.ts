/** How full the reward bar of a boss run is, from 0 to 1. Each damage threshold ends a segment of equal length. */
export function bossProgress(damage: number, thresholds: readonly number[], reached: number): number {
  if (reached >= thresholds.length) return 1;
  const previous = reached > 0 ? thresholds[reached - 1] : 0;
  const span = thresholds[reached] - previous;
  const share = span > 0 ? Math.min(Math.max((damage - previous) / span, 0), 1) : 1;
  return (reached + share) / thresholds.length;
}
