/**
 * Fails a test if the server reports an error, even if the test itself succeeds. A test that expects such an error
 * replaces `console.error`.
 */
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
