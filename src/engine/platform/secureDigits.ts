/** Bytes from here on would favour the low digits. */
const FAIR_BYTES = 250;

/** Random decimal digits that nobody can predict, for tokens. The first is never 0. */
export function secureDigits(count: number): string {
  let digits = '';
  while (digits.length < count) {
    const [byte] = crypto.getRandomValues(new Uint8Array(1));
    if (byte < FAIR_BYTES && (digits || byte % 10 > 0)) digits += byte % 10;
  }
  return digits;
}
