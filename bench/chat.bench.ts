/** Whether the chat stays quick as its channels fill. */
import { createServer } from 'vite';

const ROUNDS = 6;

export async function figures() {
  // The client's classes are found by patterns, which only its bundler reads.
  const vite = await createServer({
    logLevel: 'error',
    appType: 'custom',
    server: { middlewareMode: true, ws: false },
  });
  try {
    const { arrival } = (await vite.ssrLoadModule('/bench/chat/arrivals.ts')) as typeof import('./chat/arrivals');
    const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
    for (let round = 0; round < ROUNDS; round++) {
      for (const [index, lines] of [200, 10].entries()) best[index] = Math.min(best[index], await arrival(lines));
    }
    const [full, short] = best;
    return [
      { name: 'a line that arrives in a channel of 200 against one of 10', ratio: full / short, goal: 1.5 },
      { name: 'the same, in the full channel', value: full, unit: ' ms' },
    ];
  } finally {
    await vite.close();
  }
}
