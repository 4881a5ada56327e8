/** All features of the game: they follow behind the login screen, in one piece. */
import type { Modules } from './takeClasses';

export const featureClasses: Modules = import.meta.glob(
  [
    '../runtime/net/{RemoteProxy,protocol/protocol}.ts',
    '../model/**/*.ts',
    '../redpoint/**/*.ts',
    '../guide/**/*.ts',
    '../game/**/*.ts',
    '!**/testing/**',
    '!**/*.test.ts',
  ],
  { eager: true },
);
