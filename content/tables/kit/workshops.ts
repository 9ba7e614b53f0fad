import { range } from './range.ts';
import { rounded } from './rounded.ts';

// The workshops, in which places on lines make things for workshop coins.

export const WORKSHOPS = range(0, 2);
export const LINES = range(0, 5);
const PLACES_ON_LINE = 2;
export const PLACES = range(0, PLACES_ON_LINE * LINES.length - 1);

/** Rows of `WorklineData` and `WorkPlaceData`. */
export const lineId = (workshop: number, line: number) => LINES.length * workshop + line;
export const placeId = (workshop: number, place: number) => PLACES.length * workshop + place;
export const placesOn = (workshop: number, line: number) =>
  range(PLACES_ON_LINE * line, PLACES_ON_LINE * line + PLACES_ON_LINE - 1).map((place) => placeId(workshop, place));
export const lineOf = (workshop: number, place: number) => lineId(workshop, Math.floor(place / PLACES_ON_LINE));

/** Workshop coins as the scene counts them: [number below 1000, power of 1000]. */
export function amount(coins: number): readonly [number, number] {
  let [number, power] = [coins, 0];
  for (; rounded(number) >= 1000; power++) number /= 1000;
  return [rounded(number), power];
}
