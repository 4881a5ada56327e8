/** Tests the products that are sold for real money. */
import { expect, it } from 'vitest';
import './GameServer';
import { products } from './offers';

it('gives each product its own id', () => {
  const names = new Map<number, string[]>();
  for (const { id, name } of products()) names.set(id, [...(names.get(id) ?? []), name]);
  expect([...names].filter(([, owners]) => owners.length > 1)).toEqual([]);
});
