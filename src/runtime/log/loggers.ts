/** Loggers of the client. Each has its own level, and the operator can switch each of them on or off. */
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
/** Logger for screens. */
export const LwLog = named('lw', 'trace');
export const BeLog = named('be', 'error');
export const AssetsLog = named('assets', 'warn');
export const LoginLog = named('LoginLog', 'trace');
/** Logger for features that have no logger of their own. */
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

  /** Switches on all loggers in a comma-separated list of names. */
  static enableSomeLog(list?: string) {
    for (const name of names(list)) LogMgr.enableOneLog(name);
  }

  /** Switches off all loggers in a comma-separated list of names. */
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
