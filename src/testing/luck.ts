/** Chance falls the same way in every run of a test; `LUCK=2 npx vitest run` lets it fall another way. */
import { beforeEach } from 'vitest';
import { chanceOf } from '../../sandbox/art/brush/random';

beforeEach(({ task }) => {
  Math.random = chanceOf(`${task.name}${process.env.LUCK ?? ''}`);
});
