/** Fields of log records: data about the device, the versions, the account, the server and the player. */
import { Global } from '../../core/defs/Global';
import { type AccountFacts, gameContext, type PlayerFacts } from '../../core/util/gameContext';
import { type Long, longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import { GameConfig } from '../boot/GameConfig';
import { LaunchConfig } from '../boot/LaunchConfig';
import { WindowMgr } from '../boot/WindowMgr';
import { LogEvent } from './LogEvent';

/** Event that is logged, such as a step of the startup. */
export interface ClientEvent {
  /**
   * Sent under the name `event_type` by the functions below.
   */
  eventType: string;
  /**
   * An absent, empty or zero status is logged as '1', because `eventFields` falls back with `||`.
   */
  status?: string | number;
  /**
   * Becomes the field `extra`. `clientEventFields` turns plus signs in it into spaces, but
   * `openEventFields` keeps them.
   */
  msg?: string;
  /**
   * Only `clientEventFields` reads this. There it takes precedence over `Global.OPEN_FLAG`, even
   * if it is 0.
   */
  open_flag?: number;
}

/**
 * Adds player data that `PlayerFacts` does not declare. The cast in `player` isn't checked at
 * runtime, so the added fields are optional, and readers must cope with missing values.
 */
interface LoggedPlayer extends PlayerFacts {
  registerTime?: Long;
  vo: PlayerFacts['vo'] & { serverVersion?: string; serverVersionNum?: string | number };
}

const DATE = 'yyyy-MM-dd hh:mm:ss';
const player = () => gameContext.player() as LoggedPlayer | null;
/**
 * Only null and undefined become an empty text. Other falsy values are kept, so 0 becomes '0'.
 */
const text = (value: unknown) => (value === undefined || value === null ? '' : String(value));
/**
 * Without a time, the result is an empty text, and nothing is converted.
 */
const dateText = (time: Long | undefined) => (time ? TimerUtils.timeFormat(longToNumber(time), DATE) : '');

/** Returns the user type, followed by the account's ID if `tellsOpenId` returns true. */
function accountId(tellsOpenId: (account: AccountFacts) => boolean) {
  // Without a known account, the result is the user type alone. With user type 3 and the open ID
  // 'abc', it is '3_abc' if `tellsOpenId` agrees, and '3' otherwise.
  const known = gameContext.account();
  const userType = text(GameConfig.gameConfig().userType);
  return known && tellsOpenId(known) ? `${userType}_${known.openId}` : userType;
}

/**
 * The package version comes from the device data, but the resource version comes from
 * `GameConfig`. The two can therefore differ in one record.
 */
function versions() {
  const { versionName, versionCode } = LogEvent.getDeviceParams();
  return {
    client_pkg_ver: versionName,
    client_pkg_ver_num: versionCode,
    client_res_ver: GameConfig.VersionName,
    client_res_ver_num: String(GameConfig.VersionCode),
  };
}

/**
 * Both fields are empty texts as long as there is no player, so records can be built before the
 * player is known.
 */
function serverVersion() {
  const vo = player()?.vo;
  return { server_ver: text(vo?.serverVersion), server_ver_num: text(vo?.serverVersionNum) };
}

const clientTime = () => TimerUtils.formatDateForLog('yyyy-MM-dd hh:mm:ss.S');
const simulator = () => (Global.isSimulator ? '1' : '0');

/** Returns the fields that all client events share, and adds the fields of `more`. */
function eventFields(
  { eventType, status }: ClientEvent,
  tellsOpenId: (account: AccountFacts) => boolean,
  more: object = {},
) {
  // Read anew for each event, so a record has the device data of the moment when it is built.
  const { deviceId, ip } = LogEvent.getDeviceParams();
  // Later entries replace earlier ones of the same name. Fields of `more` can therefore replace
  // those above them, such as `ip`, but not the versions, the session ID or the status. If there
  // is no session ID yet, building the record generates one.
  return {
    event_type: eventType,
    server_id: text(gameContext.loginServer()?.id),
    channel: GameConfig.channelPackage,
    device_id: deviceId,
    account_id: accountId(tellsOpenId),
    player_id: text(player()?.playerId),
    ip,
    ...more,
    ...versions(),
    ...serverVersion(),
    session_id: LogEvent.sessionId || LogEvent.generateSessionId(),
    platform: Global.platformName,
    app_type: Global.appType,
    app_account_id: text(gameContext.account()?.wxOpenId),
    network_status: '1',
    status: status || '1',
    client_time: clientTime(),
  };
}

/**
 * The open ID is left out of `account_id` if `wxOpenId` is set and equals it, since
 * `app_account_id` already has that value. If `wxOpenId` is missing or different, `account_id`
 * includes the open ID.
 */
export function clientEventFields(event: ClientEvent) {
  const { gameName, regPackageName } = WindowMgr.ins();
  return {
    ...eventFields(event, ({ openId, wxOpenId }) => !wxOpenId || wxOpenId !== openId),
    extra: text(event.msg).replaceAll('+', ' '),
    game_name: encodeURIComponent(gameName),
    package_name: encodeURIComponent(regPackageName),
    open_flag: event.open_flag ?? Global.OPEN_FLAG,
    simulator: simulator(),
  };
}

/** Returns the fields of a client event, including the details of the device. */
export function openEventFields(event: ClientEvent) {
  // Some values can arrive under either of two names, such as `networkType` and `network_type`,
  // and the first one that is present wins. Missing storage sizes are logged as '0', but missing
  // memory sizes as an empty text.
  const device = LogEvent.getDeviceParams();
  const { gameName, regPackageName } = WindowMgr.ins();
  return {
    ...eventFields(event, () => true, { version: device.versionName }),
    user_agent: text(device.userAgent),
    model: text(device.model),
    manufacturer: text(device.manufacturer),
    os_version: text(device.os_version),
    provider: text(device.provider),
    network_type: text(device.networkType ?? device.network_type),
    mac: text(device.mac),
    imei: text(device.imei),
    serial_num: text(device.serialNumber),
    android_id: text(device.androidID ?? device.android_id),
    idfa: text(device.IDFA),
    total_mem: text(device.total_mem),
    available_mem: text(device.available_mem),
    total_space: text(device.totalInternalBlockSize ?? 0),
    available_space: text(device.availableInternalBlockSize ?? 0),
    sdcard: text(device.sdcard),
    total_sd_space: text(device.totalSDCardBlockSize ?? 0),
    available_sd_space: text(device.availableSDCardBlockSize ?? 0),
    resolution: text(device.resolution),
    game_name: encodeURIComponent(gameName),
    open_flag: Global.OPEN_FLAG,
    package_name: encodeURIComponent(regPackageName),
    extra: text(event.msg),
    simulator: simulator(),
  };
}

/** Returns the fields that log records about taps and errors have in common. */
export function templateFields() {
  const { deviceId, ip } = LogEvent.getDeviceParams();
  // These four come from the launch parameters, not from `LogEvent` as in `openEventFields`.
  // Without device data there, they stay undefined.
  const { model, manufacturer, os_version, resolution } = LaunchConfig.url.deviceInfo ?? {};
  const server = gameContext.loginServer();
  const who = player();
  // Unlike `eventFields`, this takes the session ID as it is and never generates one. The open ID
  // is part of `account_id` only while `Global.isSdkLogin` is true.
  return {
    device_id: deviceId,
    channel: GameConfig.channelPackage,
    ...versions(),
    model,
    manufacturer,
    os_version,
    resolution,
    ...serverVersion(),
    server_id: text(server?.id),
    ls_open_time: dateText(server?.openTime),
    player_id: text(who?.playerId),
    reg_time: dateText(who?.registerTime),
    ip,
    network_status: '1',
    client_time: clientTime(),
    platform: Global.platformName,
    app_type: Global.appType,
    session_id: LogEvent.sessionId,
    account_id: accountId(() => Global.isSdkLogin),
    app_account_id: text(gameContext.account()?.wxOpenId),
    simulator: simulator(),
  };
}
