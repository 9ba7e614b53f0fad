/*
 * Checks the text of expressions and conditions before they reach the interpreter, and returns
 * messages, with an empty list for no faults. A condition is cut into tokens, and each operand
 * then goes through the arithmetic check.
 */
import { GScriptVar } from '../../../src/battle/scripting/GScriptVar.ts';
import { allocateBool, isBoolExpression } from '../../../src/scripts/expressions.ts';

const OPERATOR = /^([<>=!]=|&&|\|\||[<>!])$/;

const isVariable = (text: string) => GScriptVar.getDefIntKey(text) !== 0;
const isPlain = (text: string) => /^\d+$/.test(text) || isVariable(text);

/**
 * Accepts a number, a variable, or an array with one plain key. A sum as a key is refused.
 */
function isOperand(text: string): boolean {
  const [, array, key] = text.match(/^(\w+)\[(\w+)\]$/) ?? [];
  return array ? GScriptVar.getDefIntArrayKey(array) !== 0 && isPlain(key) : isPlain(text);
}

function parenthesesPair(text: string): boolean {
  let depth = 0;
  for (const character of text) {
    depth += Number(character === '(') - Number(character === ')');
    // Catches ")(", whose depth is back at 0 by the end.
    if (depth < 0) return false;
  }
  return depth === 0;
}

/** What is wrong with an arithmetic expression. The interpreter would silently read it as something else. */
export function checkExpression(text: string): string[] {
  if (!parenthesesPair(text)) return [`the parentheses of "${text}" do not pair`];
  // The lookahead leaves operators inside square brackets alone, so "a[b-1]" stays one piece and
  // is reported whole.
  const operands = text
    .replace(/^-/, '')
    .replace(/[()]/g, '')
    .split(/[-+*/%](?![^[]*\])/);
  return operands.filter((operand) => !isOperand(operand)).map((operand) => `"${operand}" in "${text}" is unknown`);
}

/** The same for a condition. */
export function checkCondition(text: string): string[] {
  if (text === 'true' || text === 'false' || isVariable(text)) return [];
  if (!isBoolExpression(text)) return [`"${text}" is neither a variable nor a comparison`];
  if (!parenthesesPair(text)) return [`the parentheses of "${text}" do not pair`];
  const tokens = allocateBool(text);
  const operands = tokens.filter((token) => !OPERATOR.test(token));
  const binaryOperators = tokens.filter((token) => OPERATOR.test(token) && token !== '!');
  // Each binary operator joins two operands: a, b and 1 need two, as in "a&&b>1". "!" takes one
  // operand, so it is not counted.
  if (operands.length !== binaryOperators.length + 1) return [`operators and operands of "${text}" do not match`];
  return operands.flatMap(checkExpression);
}
