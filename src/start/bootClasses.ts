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
    '../model/notice/**/*.ts',
    '../game/view/{login,notice}/**/*.ts',
    // Comes with the features: until then nobody speaks to a game server.
    '!../runtime/net/{RemoteProxy,protocol/*}.ts',
    '!**/testing/**',
    '!**/*.test.ts',
  ],
  { eager: true },
);
