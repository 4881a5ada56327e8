/** What a level-up costs with a large staff, against a small one. */
import { createServer } from 'vite';

export async function figures() {
  // The client's classes are found as in its tests.
  const vite = await createServer({
    configFile: false,
    logLevel: 'error',
    appType: 'custom',
    server: { middlewareMode: true, ws: false },
  });
  try {
    const { levelUps } = (await vite.ssrLoadModule('/bench/talents/levelUp.ts')) as typeof import('./talents/levelUp');
    const [few, many] = await levelUps();
    return [
      { name: 'a level-up of one talent of 200 against one of 20, from the reply on', ratio: many / few, goal: 5 },
      { name: 'the same with 200 talents', value: many, unit: ' ms' },
    ];
  } finally {
    await vite.close();
  }
}
