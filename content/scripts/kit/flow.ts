/**
 * Branches, loops, waits and variables. Conditions are texts such as 'event[3] == 0 && playerLv >= 5'. "&&" and "||"
 * share one level, and parentheses group conditions only, never arithmetic inside them.
 */
import { order, type Step } from './script.ts';

/** The interpreter knows no blanks. */
const compact = (text: string | number) => String(text).replaceAll(' ', '');

/** The sequence waits. Every game order also takes one frame. */
export const wait = (seconds: number): Step => order('order_wait', seconds);

/** Waits a random time between the two, in steps of a tenth of a second. */
export const waitBetween = (shortest: number, longest: number): Step =>
  order('sys_randomWait', Math.round(shortest * 10), Math.round(longest * 10));

export const when = (condition: string, steps: Step, otherwise?: Step): Step => [
  order('order_if', compact(condition)),
  steps,
  otherwise ? [order('order_else'), otherwise] : [],
  order('order_endIf'),
];

/** Runs the branch whose position is the variable's value; the last branch also takes all other values. */
export function choose(variable: string, branches: readonly Step[]): Step {
  const from = (index: number): Step =>
    index === branches.length - 1 ? branches[index] : when(`${variable} == ${index}`, branches[index], from(index + 1));
  return from(0);
}

export const repeatWhile = (condition: string, ...steps: Step[]): Step => [
  order('order_loop', compact(condition)),
  steps,
  order('order_endLoop'),
];

/** The steps written out several times. Unlike a loop it needs no counter, which all scripts would share. */
export const times = (count: number, steps: (round: number) => Step): Step =>
  Array.from({ length: count }, (_, round) => steps(round));

/** Runs the tracks side by side and goes on when all have ended. A track that is a list is a sequence. */
export const together = (...tracks: Step[]): Step => [
  order('order_sync'),
  tracks.map((track) =>
    'name' in track && track.name !== 'order_wait' ? track : [order('order_left'), track, order('order_right')],
  ),
  order('order_endSync'),
];

/** Writes `choice`, `random` or an event tag. The first two are shared by all scripts. */
export const set = (target: 'choice' | 'random' | `event[${string}]`, value: string | number): Step =>
  order('order_setInt', compact(target), compact(value));

/** Sets the variable `random` to a whole number; both bounds are included. */
export const roll = (lowest: number, highest: number): Step => order('sys_randomInt', lowest, highest);

/** Ends the event at once. */
export const finish = (): Step => order('sys_complete', 0);

/** Saves the record, event tags included. */
export const save = (): Step => order('save_game');

/** Runs the steps once in a player's life: the first time the condition holds. The event tag remembers it. */
export const once = (tag: number, steps: Step, condition?: string): Step =>
  when(condition ? `event[${tag}] == 0 && (${condition})` : `event[${tag}] == 0`, [
    set(`event[${tag}]`, 1),
    save(),
    steps,
  ]);

/** Blocks the player's input during the steps. Dialogues can still be tapped, the controls below them cannot. */
export const withoutInput = (...steps: Step[]): Step => [order('sys_ctrl', false), steps, order('sys_ctrl', true)];
