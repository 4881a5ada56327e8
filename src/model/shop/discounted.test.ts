/** The price at a discount is the same whole number in the cell, in the question and on the server. */
import { expect, it } from 'vitest';
import { discounted } from './discounted';

it.each([
  [20, 0.85, 17],
  [25, 0.85, 22],
  [100, 0.07, 7],
  [30, 1, 30],
])('of %i at %f is %i', (count, factor, price) => {
  expect(discounted(count, factor)).toBe(price);
});
