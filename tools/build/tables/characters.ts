/** The characters of an old charset that only one region wrote with: its two-byte codes with these lead bytes. */
function charset(encoding: string, [first, last]: readonly [number, number], trail: number): Set<string> {
  const codes: number[] = [];
  for (let lead = first; lead <= last; lead++) for (let byte = trail; byte <= 0xfe; byte++) codes.push(lead, byte);
  return new Set(new TextDecoder(encoding).decode(new Uint8Array(codes)));
}

/** Words that the charsets were too small for: to roll dough, and the plover. */
const RARE = '擀鸻鴴';
const SIMPLIFIED = charset('gbk', [0xb0, 0xf7], 0xa1);
const TRADITIONAL = charset('big5', [0xa4, 0xf9], 0x40);

const strangers = (text: string, known: ReadonlySet<string>) =>
  (text.match(/\p{Script=Han}/gu) ?? [])
    .filter((character) => !known.has(character) && !RARE.includes(character))
    .join('');

/** The characters of a text that nobody writes in the mainland. */
export const notSimplified = (text: string) => strangers(text, SIMPLIFIED);
/** Those that nobody writes in Taiwan. */
export const notTraditional = (text: string) => strangers(text, TRADITIONAL);
