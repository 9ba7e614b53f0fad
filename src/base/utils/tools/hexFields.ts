// Many small values in one text of hexadecimal digits, read as one long row of bits: element 0 stands at the left end,
// each with its highest bit first. Widths go from 1 to 24 bits. The texts are stored and uploaded, so their form is
// fixed to the last bit. What lies beyond the end of a text reads 0.

/** The digits that hold an element, and how many bits follow it in the last of them. */
function spanOf(index: number, width: number): { first: number; end: number; shift: number } {
  const endBit = (index + 1) * width;
  const end = Math.ceil(endBit / 4);
  return { first: Math.floor((index * width) / 4), end, shift: end * 4 - endBit };
}

const maskOf = (width: number): number => 2 ** width - 1;
const toNumber = (digits: string): number => Number.parseInt(digits, 16) || 0;

export function getValueFromHexStr(text: string, index: number, width = 1): number {
  const { first, end, shift } = spanOf(index, width);
  return (toNumber(text.slice(first, end)) >> shift) & maskOf(width);
}

/** The text with one element replaced; of the value only the lowest `width` bits count. */
export function setValueToHexStr(text: string, index: number, value: number, width = 1): string {
  const { first, end, shift } = spanOf(index, width);
  const padded = text.padEnd(end, '0');
  const mask = maskOf(width);
  const others = toNumber(padded.slice(first, end)) & ~(mask << shift);
  const digits = (others | ((value & mask) << shift)).toString(16).padStart(end - first, '0');
  return padded.slice(0, first) + digits + padded.slice(end);
}

export function hexStrToArray(text: string, width = 1): number[] {
  return Array.from({ length: Math.floor((text.length * 4) / width) }, (_, i) => getValueFromHexStr(text, i, width));
}

export function arrayToHexStr(values: readonly number[], width = 1): string {
  const mask = maskOf(width);
  let text = '';
  let bits = 0;
  let waiting = 0;
  for (const value of values) {
    bits = (bits << width) | (value & mask);
    for (waiting += width; waiting >= 4; waiting -= 4) text += ((bits >> (waiting - 4)) & 15).toString(16);
    bits &= maskOf(waiting);
  }
  return waiting > 0 ? text + (bits << (4 - waiting)).toString(16) : text;
}

// A text as a set of values; it takes at least 4 bits each, or the bits that fill the last digit would read as zeros.

export function addElementFormHexStr(text: string, value: number, width = 1): string {
  const values = hexStrToArray(text, width);
  return values.includes(value) ? text : arrayToHexStr([...values, value], width);
}

export function removeElementFormHexStr(text: string, value: number, width = 1): string {
  const values = hexStrToArray(text, width);
  const index = values.indexOf(value);
  return index < 0 ? text : arrayToHexStr(values.toSpliced(index, 1), width);
}
