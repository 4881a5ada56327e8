/** Log records for the operator about the startup, the login and errors. */
import { Global } from '../../core/defs/Global';
import { GameConfig } from '../boot/GameConfig';
import { genUUID } from '../boot/genUUID';
import { type DeviceParams, getProvider, readDeviceParams } from './deviceParams';
import { ExceptionLogVO } from './ExceptionLogVO';
import { FlumeClient } from './FlumeClient';
import { LogVO } from './LogVO';
import { type ClientEvent, clientEventFields, openEventFields, templateFields } from './logFields';
import { bbLog } from './loggers';
import { maskSecrets } from './maskSecrets';

/** Returns a function that logs a step of the startup. */
const step = (eventType: string) => () => LogEvent.send({ eventType });
/** Returns a function that logs whether a step of the startup has succeeded. */
const outcome =
  (eventType: string) =>
  (succeeded: boolean, msg = '') =>
    LogEvent.send({ eventType, status: succeeded ? '1' : '0', msg });
/** Returns a function that logs a step of the startup with a message. */
const told =
  (eventType: string) =>
  (msg = '') =>
    LogEvent.send({ eventType, msg });

export class LogEvent {
  /** ID of the current session in log records. If it's empty, the next client event begins a new session. */
  static sessionId = '';
  static deveiceParams: DeviceParams | null = null;
  private static sessionPrefix = '';
  private static sessions = 0;

  // ---- log records of startup and login

  static readonly engineInit = step('engine_init_pre');
  static readonly engineInitComplete = step('engine_init_completed');
  static readonly sdkInitStart = step('sdk_init_pre');
  static readonly sdkInitCompleted = outcome('sdk_init_completed');
  static readonly getGameConfigJsonStart = outcome('get_game_cfg_pre');
  static readonly getGameConfigJsonCompleted = outcome('get_game_cfg_completed');
  static readonly SDKLoginStart = step('sdk_login_pre');
  static readonly SDKLoginCompleted = outcome('sdk_login_completed');
  static readonly getServerListStart = outcome('get_server_list_pre');
  static readonly getServerListCompleted = outcome('get_server_list_completed');
  static readonly getLoginServerStart = outcome('get_login_server_pre');
  static readonly getLoginServerCompleted = outcome('get_login_server_completed');
  static readonly getLoginServerListCompleted = outcome('get_login_server_list_completed');
  static readonly btnLoginVisible = told('btn_login_visible');
  static readonly clickStartGame = told('click_startgame');
  static readonly loadingPre = step('loading_pre');
  static readonly loadingCompleted = step('loading_completed');
  static readonly loginCheckStart = outcome('login_check_pre');
  static readonly loginCheckCompleted = outcome('login_check_complete');
  static readonly connectSocketStart = outcome('connect_socket_pre');
  static readonly connectSocketCompleted = outcome('connect_socket_complete');
  static readonly loginServerStart = step('login_server_pre');
  static readonly plotAniStart1 = step('1_plotani_start');
  static readonly plotAniCompleted1 = step('1_plotani_completed');
  static readonly plotAniStart2 = step('2_plotani_start');
  static readonly plotAniCompleted2 = step('2_plotani_completed');
  static readonly enterCreateRoleUI = step('create_role_ui');
  static readonly createRoleStart = step('createrole_start');
  static readonly createRoleCompleted = step('createrole_completed');
  static readonly guideStart = step('guide_start');
  static readonly refreshGame = step('refresh_game');

  /** Logs a step of the loading progress. */
  static loadingAsset(eventType: string) {
    if (eventType) LogEvent.send({ eventType });
  }

  /** Logs that the player has entered the game server. `kind` is 1 after a login, and 2 after a registration. */
  static loginServerCompleted(kind: 1 | 2) {
    LogEvent.send({ eventType: 'login_server_complete', status: kind });
  }

  /**
   * Logs that the game was opened. Also called when the player has changed the account or server, and when the client
   * has reconnected.
   */
  static deviceActivation() {
    GameConfig.getGameUrl();
    LogEvent.sendClientEventOpen({ eventType: 'open_app', msg: openFlag() });
  }

  /** Logs that the platform's SDK has started. Only then is the device data complete. */
  static sendClientEventOpenAfterInit() {
    LogEvent.sendClientEventOpen({ eventType: 'sdk_init_completed', msg: openFlag() });
  }

  // ---- sending log records

  static send(event: ClientEvent) {
    append(() => Object.assign(new LogVO('client_event'), clientEventFields(event)), event.eventType);
  }

  static sendClientEventOpen(event: ClientEvent) {
    append(() => Object.assign(new LogVO('client_event_open'), openEventFields(event)), event.eventType);
  }

  static logException(message: string, line = 1, method = '{}', extra?: unknown) {
    const build = () => {
      const record = new ExceptionLogVO().initLog();
      Object.assign(record, { message, line_number: line, method_name: method });
      if (extra !== undefined) record.extra = extra;
      return record;
    };
    append(build, message, true);
  }

  static genTemplateLogVo(kind: string): LogVO {
    return Object.assign(new LogVO(kind), templateFields());
  }

  // ---- device and session

  static getDeviceParams(refresh = false): DeviceParams {
    if (refresh || !LogEvent.deveiceParams) LogEvent.deveiceParams = readDeviceParams(refresh);
    return LogEvent.deveiceParams;
  }

  /** Begins a new session, and returns its ID. */
  static generateSessionId(): string {
    LogEvent.sessionPrefix ||= `${LogEvent.getDeviceParams().deviceId}_${Date.now()}_`;
    LogEvent.sessionId = LogEvent.sessionPrefix + ++LogEvent.sessions;
    return LogEvent.sessionId;
  }

  static readonly genUUID = genUUID;
  static readonly getProvider = getProvider;
}

const openFlag = () => JSON.stringify({ open_flag: Global.OPEN_FLAG });

/** Sends a log record. Never throws, so that an error in the logging code can't disturb the caller. */
function append(build: () => LogVO, about: string, now = false) {
  try {
    FlumeClient.append(build(), now);
  } catch (error) {
    const stack = error instanceof Error ? error.stack : '';
    bbLog.error(`发送异常日志出错，日志内容msg:${maskSecrets(about)}, 异常原因:${error}, 异常堆栈:${stack}`);
  }
}
