/** Gives each test the same random numbers in every run. `LUCK=2 npx vitest run` uses different ones. */
import { beforeEach } from 'vitest';
import { chanceOf } from '../../sandbox/art/brush/random';

beforeEach(({ task }) => {
  Math.random = chanceOf(`${task.name}${process.env.LUCK ?? ''}`);
});
