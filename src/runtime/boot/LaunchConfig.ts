/** Parameters from the web page's address, with their default values, and data about the device. */
import { ProductCode } from '../../core/defs/ProductCode';
import { localStore } from '../../core/util/localStore';
import { host } from '../../framework/host';
import { genUUID } from './genUUID';
import { safeName } from './safeName';
import { settings } from './settings';

type Visit = (value: string | undefined, key: string, index: number, count: number) => unknown;

export interface DeviceRecord {
  platform?: string;
  device_id?: string;
  model?: string;
  manufacturer?: string;
  os_version?: string;
  resolution?: string;
  network_type?: string;
  /** Height to keep clear at the top of the screen, in layout pixels. */
  topHeight: string | number;
  /** Height to keep clear at the bottom of the screen, in layout pixels. */
  bottomHeight: string | number;
  /** Height to keep clear for the host app's menu button, in layout pixels. */
  ctrlBtnHeight?: string | number;
  /** Height to keep clear at the top of the screen in the native app, in layout pixels. */
  deviceTopHeight?: string | number;
  [field: string]: unknown;
}

/** Key under which the client saves the random id of a device that has no id of its own. */
export const UUID_KEY = 'rtqz_app_uuid';

function defaultDevice(): DeviceRecord {
  return {
    platform: 'web',
    device_id: '',
    model: '',
    manufacturer: '',
    os_version: '',
    resolution: '',
    network_type: '',
    total_mem: '',
    available_mem: '',
    versionName: '',
    versionCode: 0,
    packageName: '',
    appName: '',
    android_id: '',
    topHeight: '45',
    bottomHeight: '0',
    ctrlBtnHeight: '75',
    deviceTopHeight: '',
  };
}

class LaunchRecord {
  channelId = settings.packages.internal;
  verType = '';
  native = '';
  web = '';
  deviceInfo = defaultDevice();
  autoLogin: boolean | string = false;
  debug: boolean | string = false;
  memory = '';
  local: boolean | string = false;
  guide = '';
  /** If this is 1, the player is logged in with the account in the next three fields. */
  al: number | string = 0;
  userName = '';
  userType: number | string = 0;
  sign = '';
  /** All other parameters of the address. */
  [other: string]: unknown;

  /** Reads all parameters of an address. */
  parse(address: string) {
    LaunchConfig.query(address, (value, key) => {
      if (key === 'deviceParams') this.deviceInfo = readDevice(value);
      else if (typeof this[key] !== 'object' && typeof this[key] !== 'function') this[key] = value;
    });
  }
}

export class LaunchConfig {
  static url = new LaunchRecord();

  /** Reads the parameters of the web page's address. A mini-game has no web page, so `SdkUtils` calls `parse` later. */
  static init() {
    LaunchConfig.url = new LaunchRecord();
    if (!host.isMiniGame) LaunchConfig.url.parse(globalThis.location?.href ?? '');
  }

  /** Calls `visit` with each parameter of an address. The values stay encoded. */
  static query(address: string, visit: Visit) {
    const query = /\?([^#]*)/.exec(address)?.[1];
    if (query === undefined) return;
    const pairs = query.split('&');
    for (const [index, pair] of pairs.entries()) {
      const [key, value] = pair.split('=');
      if (key) visit(value, key, index, pairs.length);
    }
  }

  /**
   * Returns an object's fields as the body of a form. The values are encoded, so that they can't add or change fields.
   */
  static serialize(fields: unknown): string {
    if (typeof fields !== 'object' || fields === null) return '';
    return Object.entries(fields)
      .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='))
      .join('&');
  }

  /** Creates and saves a random id if the device has none. */
  static initUUID() {
    const { deviceInfo } = LaunchConfig.url;
    if (deviceInfo.device_id) return;
    let id = localStore.get(UUID_KEY);
    if (!id) {
      id = genUUID();
      localStore.set(UUID_KEY, id);
    }
    deviceInfo.device_id = id;
  }

  /** Address of the settings file for `channelId`, the website or app store that offers the game. */
  static get gameConfigUrl() {
    const { verType, channelId } = LaunchConfig.url;
    const { internal, test, release } = settings.hosts;
    const { config } = verType === '2' ? release : verType === '1' ? test : internal;
    const channel = safeName(channelId, settings.packages.internal);
    const url = `${config}/infocenter/static3/${ProductCode.productCode}/upgrade/json/main/${channel}.json`;
    return `${url}${url.includes('?') ? '&' : '?'}dt=${Date.now()}`;
  }
}

/** Reads the data about the device, which some host apps encode. Returns default values if the text can't be read. */
function readDevice(text = ''): DeviceRecord {
  const device = parseObject(text) ?? parseObject(decode(text));
  if (!device) return defaultDevice();
  return { ...device, topHeight: device.topHeight || '0', bottomHeight: device.bottomHeight || '0' };
}

export function parseObject(text: string): Record<string, any> | null {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' ? value : null;
  } catch {
    return null;
  }
}

export function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
