/** Whether the chat stays quick as its channels fill. */
import { measured } from './support/inClient';

const ROUNDS = 6;

export const figures = () =>
  measured('/bench/chat/arrivals.ts', async ({ arrival }: typeof import('./chat/arrivals')) => {
    const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
    for (let round = 0; round < ROUNDS; round++) {
      for (const [index, lines] of [200, 10].entries()) best[index] = Math.min(best[index], await arrival(lines));
    }
    const [full, short] = best;
    return [
      { name: 'a line that arrives in a channel of 200 against one of 10', ratio: full / short, goal: 1.5 },
      { name: 'the same, in the full channel', value: full, unit: ' ms' },
    ];
  });
