/**
 * The index on which `draw(total)`, a number from 0 up to the total of the weights, falls; 0 when it falls on none.
 * A negative weight is never drawn and takes its amount away from those after it.
 */
export function pickByWeight(weights: readonly number[], draw: (total: number) => number): number {
  let rest = draw(weights.reduce((total, weight) => total + weight, 0));
  for (let i = 0; i < weights.length; i++) {
    if (rest < weights[i]) return i;
    rest -= weights[i];
  }
  return 0;
}
