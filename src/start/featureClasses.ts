/** Source files of all features. They load together when the login screen is open. */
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
