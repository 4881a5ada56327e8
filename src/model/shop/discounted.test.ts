/**
 * Tests that `discounted` turns prices into whole numbers. The shop, its confirmation dialog and the server all use
 * this function.
 */
import { expect, it } from 'vitest';
import { discounted } from './discounted';

it.each([
  [20, 0.85, 17],
  [25, 0.85, 22],
  [100, 0.07, 7],
  [30, 1, 30],
])('turns a price of %i at a factor of %f into %i', (count, factor, price) => {
  expect(discounted(count, factor)).toBe(price);
});
