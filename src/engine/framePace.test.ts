/*
 * Simulates ten seconds of screen refreshes and counts how many of them `framePace` lets through.
 */
import { expect, it } from 'vitest';
import { framePace } from './framePace';

it.each([
  [30, 30],
  [60, 60],
  [90, 60],
  [120, 60],
  [144, 60],
])('on a screen with %i refreshes per second, draws %i frames per second', (refreshes, frames) => {
  const isDue = framePace(60);
  let drawn = 0;
  for (let at = 0; at < 10 * refreshes; at++) {
    // Moves each refresh by 0 to 2 ms, within the slack of 4 ms.
    const jitter = at % 3;
    if (isDue(5000 + (at * 1000) / refreshes + jitter)) drawn++;
  }
  expect(Math.abs(drawn / 10 - frames)).toBeLessThanOrEqual(1);
});
