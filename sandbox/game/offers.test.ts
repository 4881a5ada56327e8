/** What is sold for money: soul jade pays for a product without naming its offer. */
import { expect, it } from 'vitest';
import './GameServer';
import { products } from './offers';

it('sells each product under an id of its own', () => {
  const names = new Map<number, string[]>();
  for (const { id, name } of products()) names.set(id, [...(names.get(id) ?? []), name]);
  expect([...names].filter(([, owners]) => owners.length > 1)).toEqual([]);
});
