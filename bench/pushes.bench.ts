/**
 * Measures how long an open screen takes to handle pushes (messages that the server sends without a request) if the
 * player owns very many things.
 */
import { measured } from './support/inClient';

export const figures = async () => [...(await messages()), ...(await nights())];

const messages = () =>
  measured('/bench/pushes/pushes.ts', async ({ costs }: typeof import('./pushes/pushes')) =>
    Object.entries(await costs()).map(([name, { value, goal }]) => ({ name, value, unit: ' ms', goal })),
  );

const nights = () =>
  measured('/bench/pushes/midnight.ts', async ({ midnight }: typeof import('./pushes/midnight')) => [
    {
      name: 'longest piece of script at a midnight with 40 new activities',
      value: await midnight(),
      unit: ' ms',
      goal: 50,
    },
  ]);
