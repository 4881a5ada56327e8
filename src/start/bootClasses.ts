/** Source files that load at startup. They contain all classes that the login needs. */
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
    // Only the connection to a game server needs these files, so they load later, with the game's features.
    '!../runtime/net/{RemoteProxy,protocol/*}.ts',
    '!**/testing/**',
    '!**/*.test.ts',
  ],
  { eager: true },
);
