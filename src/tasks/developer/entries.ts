// Each of these makes a command for a number into one for a typed text. A text is read as a whole number: "2.5" is 2.
import { GViewTop } from '../../screens/GViewTop.ts';

type Command = (value: number) => void;

const read = (text: string): number => Number.parseInt(text, 10);

export const tellNotFound = (id: number | string, noun: string): void =>
  GViewTop.showToast(`not found ${id} ${noun}!!!`);

/** Ignores a text without a number. */
export const withNumber = (command: Command) => (text: string) => {
  if (!Number.isNaN(read(text))) command(read(text));
};

export const withPositive = (command: Command) => (text: string) => {
  if (read(text) > 0) command(read(text));
  else GViewTop.showToast(`${read(text)} is not pos int!!!`);
};

/** For the id of a table's row. */
export const withRow = (find: (id: number) => unknown, noun: string, command: Command) => (text: string) => {
  if (find(read(text))) command(read(text));
  else tellNotFound(read(text), noun);
};
