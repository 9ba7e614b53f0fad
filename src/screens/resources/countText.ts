import { DictManager } from '../../base/data/DictManager.ts';
import { JSTools } from '../../base/utils/JSTools.ts';

/** From here on only the first digits matter. */
const LARGE = 100_000;

/** How much of something there is, short enough for a box or a bar: "2,350", "128.4k". */
export const countText = (count: number): string =>
  count < LARGE ? JSTools.numWithComma(count) : DictManager.getNumStr(count);
