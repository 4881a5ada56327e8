/** All that stands from the first moment on: what the login needs. */
import type { Modules } from './takeClasses';

export const bootClasses: Modules = import.meta.glob(
  [
    './*{Cmd,Dialog}.ts',
    '../framework/ExpireTimerProxy.ts',
    '../runtime/**/*.ts',
    '../mg/**/*.ts',
    '../sdk/**/*.ts',
    '../login/**/*.ts',
    '../model/{notice,offLine}/**/*.ts',
    '../game/view/{login,notice}/**/*.ts',
    '!**/testing/**',
    '!**/*.test.ts',
  ],
  { eager: true },
);
