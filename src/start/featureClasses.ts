/** All features of the game: they follow behind the login screen, in one piece. */
import type { Modules } from './takeClasses';

export const featureClasses: Modules = import.meta.glob(
  ['../model/**/*.ts', '../redpoint/**/*.ts', '../guide/**/*.ts', '../game/**/*.ts', '!**/testing/**', '!**/*.test.ts'],
  { eager: true },
);
