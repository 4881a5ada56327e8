/** A test fails in which the server reports a fault, though all that it looks at is right; who wants one silences `console.error`. */
import { afterEach } from 'vitest';
import { FAULT } from '../../sandbox/game/reportFault';

const faults: unknown[][] = [];
const log = console.error;

console.error = (...line: unknown[]) => {
  if (line[0] === FAULT) faults.push(line);
  log(...line);
};

afterEach(() => {
  const [first] = faults.splice(0);
  if (first) throw new Error(first.map((part) => (part instanceof Error ? part.stack : part)).join(' '));
});
