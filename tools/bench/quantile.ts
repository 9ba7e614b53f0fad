/** The value that a share of the list stays under: 0.5 gives the median. */
export const quantile = (list: readonly number[], share: number): number =>
  [...list].sort((a, b) => a - b)[Math.floor(list.length * share)];
