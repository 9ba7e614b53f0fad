import { range } from './range.ts';
import { rounded } from './rounded.ts';

// The workshops, in which places on lines make things for workshop coins.

export const WORKSHOPS = range(0, 2);
/** The places of each line, as they stand on the floor (`GD.WorkPlacePos`). */
const FLOOR = [[0], [1, 2], [3, 4, 5], [6, 7], [8, 9, 10], [11]];
export const LINES = range(0, FLOOR.length - 1);
export const PLACES = FLOOR.flat();

/** Rows of `WorklineData` and `WorkPlaceData`. */
export const lineId = (workshop: number, line: number) => LINES.length * workshop + line;
export const placeId = (workshop: number, place: number) => PLACES.length * workshop + place;
export const placesOn = (workshop: number, line: number) => FLOOR[line].map((place) => placeId(workshop, place));
export const lineOf = (workshop: number, place: number) =>
  lineId(
    workshop,
    FLOOR.findIndex((places) => places.includes(place)),
  );

/** Workshop coins as the scene counts them: [number below 1000, power of 1000]. */
export function amount(coins: number): readonly [number, number] {
  let [number, power] = [coins, 0];
  for (; rounded(number) >= 1000; power++) number /= 1000;
  return [rounded(number), power];
}
