/**
 * Turns an expression's source into a syntax tree by recursive descent. The source is cut into
 * tokens, and nested functions sharing one `position` consume them, from the conditional through
 * the binary levels down to single values. Only two root names, five binary operators, `!`, member
 * access, two calls, literals and records exist; anything else throws.
 */
export type RootName = 'formData' | 'rootValue';
export type BinaryOperator = '||' | '&&' | '===' | '!==' | '>';

export type Syntax =
  | { kind: 'literal'; value: string | number | boolean | null | undefined }
  | { kind: 'root'; name: RootName }
  | { kind: 'member'; target: Syntax; key: string }
  | { kind: 'valueOf'; target: Syntax }
  | { kind: 'includes'; target: Syntax; item: Syntax }
  | { kind: 'not'; operand: Syntax }
  | { kind: 'binary'; operator: BinaryOperator; left: Syntax; right: Syntax }
  | { kind: 'conditional'; test: Syntax; whenTrue: Syntax; whenFalse: Syntax }
  | { kind: 'record'; entries: [string, Syntax][] };

/**
 * The order matters: quoted texts come first, so 'a, b: }' stays one token, and `\S` comes last to
 * catch any other character, which the parser then accepts or refuses. Blanks between tokens are
 * dropped.
 */
const TOKEN = /'[^']*'|"[^"]*"|\d+(?:\.\d+)?|[A-Za-z_$][\w$]*|===|!==|&&|\|\||\S/g;
const NAME = /^[A-Za-z_$]/;
const NUMBER = /^\d/;
const QUOTED = /^(['"])[\s\S]*\1$/;

const KEYWORDS = new Map([
  ['null', null],
  ['undefined', undefined],
  ['true', true],
  ['false', false],
]);

/** Loosest binding first. */
const PRECEDENCE: BinaryOperator[][] = [['||'], ['&&'], ['===', '!=='], ['>']];

/** Parses the text between an expression's double braces. Throws on anything outside the schema language. */
export function parseExpression(source: string): Syntax {
  const tokens = source.match(TOKEN) ?? [];
  let position = 0;

  function fail(): never {
    throw new SyntaxError(`Not a schema expression: ${source}`);
  }

  const next = () => tokens[position++] ?? fail();

  // Moves on only when the token matches, so a failed try costs nothing.
  function accept(token: string) {
    const isThere = tokens[position] === token;
    if (isThere) position += 1;
    return isThere;
  }

  // The argument is parsed before this body runs, so the closing token is looked for after the
  // content it closes.
  function closedBy<T>(token: string, parsed: T): T {
    return accept(token) ? parsed : fail();
  }

  function conditional(): Syntax {
    const test = binary(0);
    if (!accept('?')) return test;
    // `whenTrue` has to stay before `whenFalse`, as evaluating the properties consumes the tokens
    // in this order.
    return { kind: 'conditional', test, whenTrue: closedBy(':', conditional()), whenFalse: conditional() };
  }

  // Each level parses its operands one level tighter; past the last one come unary terms. `2 > 1
  // === true` thus reads as `(2 > 1) === true`.
  function binary(level: number): Syntax {
    const operators = PRECEDENCE[level];
    if (!operators) return unary();
    let left = binary(level + 1);
    // `find(accept)` also consumes the operator it finds. The loop nests to the left, so equal
    // operators group from the left.
    for (let operator = operators.find(accept); operator; operator = operators.find(accept)) {
      left = { kind: 'binary', operator, left, right: binary(level + 1) };
    }
    return left;
  }

  function unary(): Syntax {
    return accept('!') ? { kind: 'not', operand: unary() } : accesses(primary());
  }

  function accesses(target: Syntax): Syntax {
    // Brackets take a constant only, and `[0]` becomes the key '0'.
    if (accept('[')) return accesses({ kind: 'member', target, key: closedBy(']', String(constant(next()))) });
    if (!accept('.')) return target;
    const key = next();
    if (!NAME.test(key)) fail();
    if (!accept('(')) return accesses({ kind: 'member', target, key });
    if (key === 'valueOf') return accesses(closedBy(')', { kind: 'valueOf', target }));
    if (key === 'includes') return accesses(closedBy(')', { kind: 'includes', target, item: conditional() }));
    return fail();
  }

  function primary(): Syntax {
    const token = next();
    if (token === '(') return closedBy(')', conditional());
    if (token === '{') return record();
    if (token === 'formData' || token === 'rootValue') return { kind: 'root', name: token };
    // `has` is needed because null and undefined are themselves keyword values.
    return { kind: 'literal', value: KEYWORDS.has(token) ? KEYWORDS.get(token) : constant(token) };
  }

  function record(): Syntax {
    const entries: [string, Syntax][] = [];
    while (!accept('}')) {
      const token = next();
      const key = closedBy(':', NAME.test(token) ? token : String(constant(token)));
      entries.push([key, conditional()]);
      // A comma may follow the last entry, but two entries need one between them.
      if (!accept(',') && tokens[position] !== '}') fail();
    }
    return { kind: 'record', entries };
  }

  // A sign is a token of its own, so `-1` fails here.
  function constant(token: string) {
    if (NUMBER.test(token)) return Number(token);
    return QUOTED.test(token) ? token.slice(1, -1) : fail();
  }

  const syntax = conditional();
  // Leftover tokens, as in `formData.mode formData`, make the whole text invalid.
  return position === tokens.length ? syntax : fail();
}
