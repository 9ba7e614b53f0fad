import type { Font } from '../../../engine/index.ts';
import { resetOnRestart } from '../../../engine/index.ts';
import type { GD } from '../../define/GD.ts';

type Fonts = (Font | undefined)[];

const languages = resetOnRestart(new Map<string, Fonts>());
const current = resetOnRestart<{ fonts: Fonts }>({ fonts: [] });

/** Sets the fonts of a language by their slots. */
export function initLanguageFont(language: string, fonts: Fonts): void {
  languages.set(language, fonts);
}

/** Changes to the fonts of a language; one without any has none in every slot. */
export function setLanguageFont(language: string): void {
  current.fonts = languages.get(language) ?? [];
}

/** Changes one font of the current language. */
export function setFont(slot: GD.Font, font: Font): void {
  current.fonts[slot] = font;
}

export function getFont(slot: GD.Font): Font | undefined {
  return current.fonts[slot];
}
