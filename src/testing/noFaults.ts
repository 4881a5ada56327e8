/** A test fails in which the server reports a fault, though all that it looks at is right; who wants one silences `console.error`, for that test. */
import { afterEach } from 'vitest';
import { FAULT } from '../../sandbox/game/reportFault';

const faults: unknown[][] = [];
const log = console.error;

const hear = (...line: unknown[]) => {
  if (line[0] === FAULT) faults.push(line);
  log(...line);
};
console.error = hear;

afterEach(() => {
  console.error = hear;
  const [first] = faults.splice(0);
  if (first) throw new Error(first.map((part) => (part instanceof Error ? part.stack : part)).join(' '));
});
