import type { Words } from './texts.ts';

/** Puts texts together, language by language: `join(['Old', '旧', '舊'], ['Ladle', '汤勺', '湯勺'])`. Chinese needs no blanks. */
export const join = (...parts: readonly Words[]): Words => [
  parts.map(([english]) => english).join(' '),
  parts.map(([, simplified]) => simplified).join(''),
  parts.map(([, , traditional]) => traditional).join(''),
];

/** The same text with something behind it in every language. */
export const withEnd = (words: Words, end: string): Words => [words[0] + end, words[1] + end, words[2] + end];
