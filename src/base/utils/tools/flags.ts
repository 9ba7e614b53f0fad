/** Whether every bit of `flag` is set in `flags`. */
export function containEnum(flags: number, flag: number): boolean {
  return (flags & flag) === flag;
}

// Words of 53 flags: the most that a number in JSON holds exactly.
const WORD = 53;

const bitOf = (flag: number): number => 2 ** Math.min(Math.max(Math.floor(flag), 0), WORD - 1);
const isSet = (word: number, bit: number): boolean => Math.floor(word / bit) % 2 === 1;

/** Whether a flag from 0 to 52 is set in the word. */
export function getBoolArray53Value(word: number, flag: number): boolean {
  return isSet(word, bitOf(flag));
}

/** The word with a flag from 0 to 52 set or cleared. */
export function setBoolArray53Value(word: number, flag: number, on: boolean): number {
  const bit = bitOf(flag);
  if (isSet(word, bit) === on) return word;
  return on ? word + bit : word - bit;
}

const placeOf = (flag: number): [index: number, flag: number] => {
  const place = Math.max(Math.floor(flag), 0);
  return [Math.floor(place / WORD), place % WORD];
};

/** Whether a flag of any number is set in the words. */
export function getBoolArrArr53Value(words: readonly number[], flag: number): boolean {
  const [index, place] = placeOf(flag);
  return index < words.length && getBoolArray53Value(words[index], place);
}

/** Sets or clears a flag of any number; the list grows until it holds it. */
export function setBoolArrArr53Value(words: number[], flag: number, on: boolean): void {
  const [index, place] = placeOf(flag);
  while (words.length <= index) words.push(0);
  words[index] = setBoolArray53Value(words[index], place, on);
}
