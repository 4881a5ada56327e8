/** Checks that the chat stays fast when a channel holds many messages. */
import { measured } from './support/inClient';
import { quickestOf } from './support/inTurns';

const ROUNDS = 6;

export const figures = () =>
  measured('/bench/chat/arrivals.ts', async ({ arrival }: typeof import('./chat/arrivals')) => {
    const [full, short] = await quickestOf(ROUNDS, ...[200, 10].map((lines) => () => arrival(lines)));
    return [
      { name: 'new chat message in a channel with 200 messages, compared with 10', ratio: full / short, goal: 1.5 },
      { name: 'new chat message in a channel with 200 messages', value: full, unit: ' ms' },
    ];
  });
