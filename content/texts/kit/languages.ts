/** What the languages of the game call themselves, so that everybody finds the own one whatever is on. */
export const LANGUAGE_NAMES = ['简体中文', '繁體中文', 'English'] as const;
