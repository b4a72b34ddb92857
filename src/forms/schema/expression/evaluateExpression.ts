/*
 * Evaluates the "{{...}}" texts of a schema without running them as JavaScript: the text is parsed
 * to a syntax tree, which is then walked against a scope. Helpers throw when a value is missing or
 * of the wrong kind, and `evaluateExpression` turns that into undefined.
 */
import type { Expression } from '../types';
import { type BinaryOperator, parseExpression, type RootName, type Syntax } from './parseExpression';

export type Scope = Record<RootName, unknown>;

export const isExpression = (value: unknown): value is Expression =>
  typeof value === 'string' && value.startsWith('{{') && value.endsWith('}}');

/**
 * Keyed by the whole text. A tree holds no form data, so one serves all scopes.
 */
const parsed = new Map<Expression, Syntax>();

/** The value of a "{{...}}" text; absent when it cannot be parsed or reads through a missing value. */
export function evaluateExpression(expression: Expression, scope: Scope): unknown {
  try {
    const syntax = parsed.get(expression) ?? parseExpression(expression.slice(2, -2));
    parsed.set(expression, syntax);
    return evaluate(syntax, scope);
  } catch {
    return undefined;
  }
}

function evaluate(node: Syntax, scope: Scope): unknown {
  switch (node.kind) {
    case 'literal':
      return node.value;
    case 'root':
      return scope[node.name];
    case 'member':
      // Reads own data properties only: `length` of a text or list works, an inherited name such
      // as `constructor` gives undefined.
      return Object.getOwnPropertyDescriptor(present(evaluate(node.target, scope)), node.key)?.value;
    case 'valueOf':
      // Gives the value itself; no method of it is called.
      return present(evaluate(node.target, scope));
    case 'includes':
      return includes(evaluate(node.target, scope), evaluate(node.item, scope));
    case 'not':
      return !evaluate(node.operand, scope);
    case 'binary':
      // The right side is passed as a function, so `&&` and `||` can skip it. In `a && a.length` a
      // missing `a` would otherwise throw.
      return operate(node.operator, evaluate(node.left, scope), () => evaluate(node.right, scope));
    case 'conditional':
      return evaluate(evaluate(node.test, scope) ? node.whenTrue : node.whenFalse, scope);
    case 'record':
      return Object.fromEntries(node.entries.map(([key, value]) => [key, evaluate(value, scope)]));
  }
}

function present(value: unknown) {
  if (value === undefined || value === null) throw new TypeError('Read through a missing value');
  return value;
}

function includes(target: unknown, item: unknown) {
  if (typeof target === 'string') return target.includes(String(item));
  if (Array.isArray(target)) return target.includes(item);
  throw new TypeError('Only a text or a list includes anything');
}

function operate(operator: BinaryOperator, left: unknown, right: () => unknown) {
  switch (operator) {
    case '||':
      return left || right();
    case '&&':
      return left && right();
    case '===':
      return left === right();
    case '!==':
      return left !== right();
    case '>':
      return isGreater(left, right());
  }
}

/**
 * Two texts compare character by character, which suits dates written year first. Otherwise both
 * become numbers, and undefined becomes NaN, which is never greater.
 */
const isGreater = (left: unknown, right: unknown) =>
  typeof left === 'string' && typeof right === 'string' ? left > right : Number(left) > Number(right);
