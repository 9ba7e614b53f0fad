/**
 * The two small languages of event scripts: conditions and arithmetic. Both are scanned into postfix order and then
 * evaluated on a stack. Nothing here knows the game; the caller reads the operands.
 */
import { assert } from './VeskScriptDefine.ts';

type ReadOperand = (text: string) => number;

/** Splitting a text at these keeps the operators. A single "=", "&" or "|" is part of an operand. */
const BOOL_OPERATOR = /([<>=!]=|&&|\|\||[<>!()])/;
const MATH_OPERATOR = /([-+*/%()])/;

/** "&&" and "||" share one level, so mixed chains group from the left. */
const BOOL_PRIORITIES: Readonly<Record<string, number>> = {
  '(': -1,
  ')': -1,
  '&&': 0,
  '||': 0,
  '==': 1,
  '!=': 1,
  '<': 2,
  '<=': 2,
  '>': 2,
  '>=': 2,
  '!': 3,
};
const MATH_PRIORITIES: Readonly<Record<string, number>> = { '(': -1, ')': -1, '+': 0, '-': 0, '*': 1, '/': 1, '%': 1 };

/** A missing value is not a number: it fails every comparison but "!=" and counts as false. */
const BOOL_OPERATIONS = new Map<string, (left: number, right: number) => boolean>([
  ['&&', (left, right) => Boolean(left && right)],
  ['||', (left, right) => Boolean(left || right)],
  ['==', (left, right) => left === right],
  ['!=', (left, right) => left !== right],
  ['<', (left, right) => left < right],
  ['<=', (left, right) => left <= right],
  ['>', (left, right) => left > right],
  ['>=', (left, right) => left >= right],
]);
const MATH_OPERATIONS = new Map<string, (left: number, right: number) => number>([
  ['+', (left, right) => left + right],
  ['-', (left, right) => left - right],
  ['*', (left, right) => left * right],
  ['/', (left, right) => left / right],
  ['%', (left, right) => left % right],
]);

export const isBoolExpression = (text: string): boolean => BOOL_OPERATOR.test(text);
export const isMathExpression = (text: string): boolean => MATH_OPERATOR.test(text);

/** The tokens of a condition in postfix order. */
export const allocateBool = (text: string): string[] => toPostfix(text, BOOL_OPERATOR, BOOL_PRIORITIES);
/** The tokens of an arithmetic expression in postfix order. */
export const allocateMath = (text: string): string[] => toPostfix(text, MATH_OPERATOR, MATH_PRIORITIES);

function toPostfix(text: string, operator: RegExp, priorities: Readonly<Record<string, number>>): string[] {
  const output: string[] = [];
  const stack: string[] = [];
  const unstackWhile = (goesFirst: (top: string) => boolean) => {
    while (stack.length > 0 && goesFirst(stack[stack.length - 1])) output.push(...stack.splice(-1));
  };
  for (const [index, token] of text.split(operator).entries()) {
    if (index % 2 === 0) {
      if (token) output.push(token);
    } else if (token === ')') {
      unstackWhile((top) => top !== '(');
      assert(stack.pop(), 'A closing parenthesis has no opening one:', text);
    } else {
      if (token !== '(') unstackWhile((top) => priorities[token] <= priorities[top]);
      stack.push(token);
    }
  }
  return [...output, ...stack.reverse().filter((token) => token !== '(')];
}

/** A condition that leaves no value, such as "()", holds. */
export function calculateBool(tokens: readonly string[], read: ReadOperand): boolean {
  const values: number[] = [];
  const pop = () => values.pop() ?? Number.NaN;
  for (const token of tokens) {
    const operation = BOOL_OPERATIONS.get(token);
    if (operation) {
      const right = pop();
      values.push(Number(operation(pop(), right)));
    } else values.push(token === '!' ? Number(!pop()) : read(token));
  }
  return pop() !== 0;
}

/** A missing operand is 0, which is how "-400" works without a unary minus. */
export function calculateMath(tokens: readonly string[], read: ReadOperand): number {
  const values: number[] = [];
  const pop = () => values.pop() ?? 0;
  for (const token of tokens) {
    const operation = MATH_OPERATIONS.get(token);
    if (operation) {
      const right = pop();
      values.push(operation(pop(), right));
    } else values.push(read(token));
  }
  return pop();
}

/** The integer that a text starts with, decimal or "0x" hexadecimal. */
export const leadingInt = (text: string): number => Number.parseInt(text, /^\s*0x/i.test(text) ? 16 : 10);

export const isInt = (text: string): boolean => !Number.isNaN(leadingInt(text));

/** Splits "name[key]"; null for any other text. */
export function checkArrary(text: string): { name: string; key: string } | null {
  const [open, close] = [text.indexOf('['), text.indexOf(']')];
  return open >= 0 && close > open ? { name: text.slice(0, open), key: text.slice(open + 1, close) } : null;
}
