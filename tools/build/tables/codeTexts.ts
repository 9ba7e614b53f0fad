// Finds the texts that the code names. It reads the code as plain text, so a key that reaches a text through variables is
// found only by its first word.

/** In their first argument the code names texts. */
const TEXT_CALL = /\b(?:getString|getFormatString|showDictToast)\(\s*((?:[^(),]|\([^()]*\))*)/g;
/** The properties of the widget kit that take a text. */
const TEXT_PROPERTY = /\b(?:text|caption|title)=(?:\{(`[^`]*`)\}|("[^"]*"))/g;
const STRING = /'([^'\n]*)'|"([^"\n]*)"|`([^`]*)`/g;
/** Outside of prefabs, where nodes have such names too, only texts begin like this. */
const TEXT_NAME = /^(?:btn|lb|title|toast)_/;
const LOOKS_LIKE_KEY = /^[a-z]\w*_\w*$/;

const COMMENT = /\/\*[\s\S]*?\*\/|^\s*\/\/.*$/gm;
const INSERTED = /\$\{(?:[^{}]|\{[^}]*\})*\}/;

const stringsIn = (code: string): string[] =>
  [...code.matchAll(STRING)].map(([, single, double, template]) => single ?? double ?? template);

/** The parts of a key that are known: one, or those around the values that a template inserts. */
function partsOf(key: string): string[] {
  const parts = key.split(INSERTED);
  // Something is appended to the beginning of a key.
  return parts.length === 1 && key.endsWith('_') ? [key, ''] : parts;
}

const isKeyLike = (parts: readonly string[]) => LOOKS_LIKE_KEY.test(parts.join(''));

/** The keys that a module names and no text has. A key with open places needs one text that fits. */
export function missingTexts(code: string, isPrefab: boolean, keys: readonly string[]): string[] {
  const source = code.replace(COMMENT, '');
  const named = [
    ...[...source.matchAll(TEXT_CALL)].flatMap(([, argument]) => stringsIn(argument)),
    ...[...source.matchAll(TEXT_PROPERTY)].flatMap(([, template, plain]) => stringsIn(template ?? plain)),
    ...(isPrefab ? [] : stringsIn(source).filter((text) => TEXT_NAME.test(text))),
  ];
  return [...new Set(named)].filter((name) => {
    const parts = partsOf(name);
    if (!isKeyLike(parts)) return false;
    const pattern = new RegExp(`^${parts.join('\\w+')}$`);
    return !keys.some((key) => pattern.test(key));
  });
}
