/**
 * Checks that automatic trade in the silk road feature keeps no more pictures in memory after many trades than after a
 * few.
 */
import { measured } from './support/inClient';

export const figures = () =>
  measured('/bench/silkRoad/tradeRun.ts', async ({ picturesAfter }: typeof import('./silkRoad/tradeRun')) => {
    const [long, short] = [await picturesAfter(100), await picturesAfter(20)];
    return [{ name: 'pictures in memory after 100 steps of trade, compared with 20', ratio: long / short, goal: 1 }];
  });
