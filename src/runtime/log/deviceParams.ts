/**
 * Device data for log records. Apps that contain the game pass it in the page's address. Browsers provide only an ID
 * and the user agent.
 */
import { localStore } from '../../core/util/localStore';
import { genUUID } from '../boot/genUUID';
import { decode, LaunchConfig, parseObject, UUID_KEY } from '../boot/LaunchConfig';
import { WindowMgr } from '../boot/WindowMgr';

export interface DeviceParams {
  deviceId?: string;
  userAgent?: string;
  ip?: string;
  versionName?: string;
  versionCode?: string;
  [field: string]: unknown;
}

const DEVICE_KEY = 'qo_deviceid';
/** Parameters of the page's address that contain storage sizes in bytes. */
const SIZES = [
  'totalInternalBlockSize',
  'availableInternalBlockSize',
  'totalSDCardBlockSize',
  'availableSDCardBlockSize',
];
const carriers = [
  ['电信', 'China Telecom'],
  ['移动', 'China Mobile'],
  ['联通', 'China Unicom'],
];

/** Reads the device data from the page's address. With `refresh`, a saved device ID replaces the one in the address. */
export function readDeviceParams(refresh: boolean): DeviceParams {
  const params = WindowMgr.ins().urlParams;
  if (!Object.keys(params).length) {
    return { deviceId: storedDeviceId(), userAgent: globalThis.navigator?.userAgent ?? '' };
  }
  const { deviceParams = '', versionName = '', versionCode, netOperator, mac, ip, pushToken } = params;
  const device = parseObject(deviceParams) ?? parseObject(decode(deviceParams)) ?? LaunchConfig.url.deviceInfo;
  const sizes = SIZES.map((name) => [name, megabytes(params[name])]);
  return {
    ...device,
    versionName: versionName.replace('V', '').replace('v', ''),
    versionCode,
    provider: getProvider(netOperator),
    mac,
    ip,
    pushToken,
    deviceId: (refresh && localStore.get(UUID_KEY)) || device.device_id || genUUID(),
    ...Object.fromEntries(sizes),
  };
}

function storedDeviceId(): string {
  const stored = localStore.get(DEVICE_KEY);
  if (stored) return stored;
  const id = genUUID();
  localStore.set(DEVICE_KEY, id);
  return id;
}

function megabytes(bytes: string | undefined) {
  return bytes && Number.isFinite(Number(bytes)) ? Math.round(Number(bytes) / 2 ** 20) : undefined;
}

/**
 * Returns the English name of a mobile carrier. Names other than the three largest Chinese carriers stay as they are.
 */
export function getProvider(name = ''): string {
  return carriers.find(([chinese]) => name.includes(chinese))?.[1] ?? name;
}
