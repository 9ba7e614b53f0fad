/*
 * Registers a sample that opens the language screen by its name.
 */
import { opening, type Samples } from '../samples.ts';

export default { ViewLanguage: opening('ViewLanguage') } satisfies Samples;
