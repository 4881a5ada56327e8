/**
 * Vite plugin that fails the build if a script uses features that are newer than Safari 15.4, the oldest browser
 * in which the game runs.
 */
import { type ESTree, type Plugin, parseSync, Visitor } from 'vite';

/** Functions and classes that Safari 15.4 doesn't have. */
const newer = new RegExp(
  `(?:${[
    String.raw`\.(?:toReversed|toSorted|toSpliced|with|isWellFormed|toWellFormed|checkVisibility)`,
    String.raw`\.(?:union|intersection|difference|symmetricDifference|isSubsetOf|isSupersetOf|isDisjointFrom)`,
    String.raw`\b(?:Object\.groupBy|Map\.groupBy|Array\.fromAsync|Promise\.try|Promise\.withResolvers)`,
    String.raw`\b(?:AbortSignal\.any|AbortSignal\.timeout|URL\.canParse|URL\.parse|requestIdleCallback)`,
    String.raw`\b(?:OffscreenCanvas|VideoFrame|SharedWorker|CompressionStream|DecompressionStream)`,
  ].join('|')})$`,
);

/**
 * Matches regular expressions with syntax that Safari 15.4 doesn't know: lookbehind, and flags for a part of the
 * expression. String literals are checked, too, because the code may turn them into regular expressions.
 */
const newerExpression = /\(\?(?:<[=!]|[a-z]*-?[a-z]+:)/;

/** Returns the places in a script that Safari 15.4 can't run, each with the code that follows. */
function newerIn(code: string): string[] {
  const { program, errors } = parseSync('script.js', code);
  const found = errors.map(({ message }) => message);
  const textOf = ({ start, end }: ESTree.Span) => code.slice(start, end);
  const report = ({ start }: ESTree.Span) => found.push(code.slice(start, start + 80));

  /**
   * Conditions around the current place in the code. Functions that old browsers lack are allowed if a condition checks
   * that they exist.
   */
  const asked: ESTree.Span[] = [];
  const leave = () => asked.pop();
  const use = (used: ESTree.Span) => {
    const [name] = newer.exec(textOf(used)) ?? [];
    if (name && !asked.some((test) => test.end <= used.start && textOf(test).includes(name))) report(used);
  };
  const read = (text: ESTree.Span) => newerExpression.test(textOf(text)) && report(text);

  new Visitor({
    StaticBlock: report,
    Literal: read,
    TemplateElement: read,
    CallExpression: ({ callee, optional }) => optional || use(callee),
    NewExpression: ({ callee }) => use(callee),
    BinaryExpression: ({ operator, right }) => operator === 'instanceof' && use(right),
    IfStatement: ({ test }) => asked.push(test),
    'IfStatement:exit': leave,
    ConditionalExpression: ({ test }) => asked.push(test),
    'ConditionalExpression:exit': leave,
    LogicalExpression: ({ left }) => asked.push(left),
    'LogicalExpression:exit': leave,
  }).visit(program);
  return found;
}

const inPage = /<script>(.*?)<\/script>/gs;

export const oldPhones: Plugin = {
  name: 'old-phones',
  enforce: 'post',
  generateBundle(_, bundle) {
    const found = Object.values(bundle).flatMap((file) => {
      const scripts =
        file.type === 'chunk' ? [file.code] : Array.from(String(file.source).matchAll(inPage), ([, code]) => code);
      return scripts.flatMap(newerIn).map((code) => `${file.fileName}: ${code}`);
    });
    if (found.length) this.error(`Safari 15.4 can't run this code:\n${found.join('\n')}`);
  },
};
