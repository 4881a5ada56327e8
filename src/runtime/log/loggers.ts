/** The named loggers of the client, each with its own level, and the switches that turn whole loggers on or off. */
import log from 'loglevel';

export const LOG_MGR_TYPE = {
  SYS: 1,
  NET: 2,
  KE: 3,
  LW: 4,
  BE: 5,
  ASSETS: 6,
  1: 'SYS',
  2: 'NET',
  3: 'KE',
  4: 'LW',
  5: 'BE',
  6: 'ASSETS',
} as const;

function named(name: string, level: log.LogLevelDesc) {
  const logger = log.getLogger(name);
  logger.setLevel(level, false);
  return logger;
}

export const SysLog = named('sys', 'trace');
export const NetLog = named('net', 'trace');
export const KeLog = named('ke', 'trace');
/** The view stack and the screens. */
export const LwLog = named('lw', 'trace');
export const BeLog = named('be', 'error');
export const AssetsLog = named('assets', 'warn');
export const LoginLog = named('LoginLog', 'trace');
/** The general log of every feature. */
export const bbLog = named('bbLog', 'error');
export const rpLog = named('rpLog', 'warn');

export function throwErr(message: string): never {
  throw new Error(message);
}

export class LogMgr {
  static enableAll() {
    for (const logger of everyLogger()) logger.enableAll(false);
  }

  static disableAll() {
    for (const logger of everyLogger()) logger.disableAll(false);
  }

  static enableOneLog(name: string) {
    log.getLogger(name).enableAll(false);
  }

  static disableOneLog(name: string) {
    log.getLogger(name).disableAll(false);
  }

  /** Takes logger names separated by commas. */
  static enableSomeLog(list?: string) {
    for (const name of names(list)) LogMgr.enableOneLog(name);
  }

  static disableSomeLog(list?: string) {
    for (const name of names(list)) LogMgr.disableOneLog(name);
  }
}

function everyLogger(): log.Logger[] {
  return [log, ...Object.values(log.getLoggers())];
}

function names(list?: string) {
  return list ? list.split(',').filter(Boolean) : [];
}
