/** The launch record: what the page's address asks for, with its defaults, and what is known of the device. */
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
  /** Safe heights in design units: above the page, below it, and of the host's menu button. */
  topHeight: string | number;
  bottomHeight: string | number;
  ctrlBtnHeight?: string | number;
  deviceTopHeight?: string | number;
  [field: string]: unknown;
}

/** Where a device without an id of its own keeps the one that it was given. */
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
  /** 1 logs straight into an account, named by the three fields that follow. */
  al: number | string = 0;
  userName = '';
  userType: number | string = 0;
  sign = '';
  /** Whatever else the address gives. */
  [other: string]: unknown;

  /** Takes every pair of an address's query. */
  parse(address: string) {
    LaunchConfig.query(address, (value, key) => {
      if (key === 'deviceParams') this.deviceInfo = readDevice(value);
      else if (typeof this[key] !== 'object' && typeof this[key] !== 'function') this[key] = value;
    });
  }
}

export class LaunchConfig {
  static url = new LaunchRecord();

  /** A mini-game has no page: its channel builds an address and has the record parse it later. */
  static init() {
    LaunchConfig.url = new LaunchRecord();
    if (!host.isMiniGame) LaunchConfig.url.parse(globalThis.location?.href ?? '');
  }

  /** Visits the pairs between "?" and "#"; nothing is decoded. */
  static query(address: string, visit: Visit) {
    const query = /\?([^#]*)/.exec(address)?.[1];
    if (query === undefined) return;
    const pairs = query.split('&');
    for (const [index, pair] of pairs.entries()) {
      const [key, value] = pair.split('=');
      if (key) visit(value, key, index, pairs.length);
    }
  }

  /** An object's own fields as the body of a form: no value can add or split a field. */
  static serialize(fields: unknown): string {
    if (typeof fields !== 'object' || fields === null) return '';
    return Object.entries(fields)
      .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='))
      .join('&');
  }

  /** Gives a device that names itself by nothing an id that stays. */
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

  /** The address of the channel's configuration, by the kind of version and the channel. */
  static get gameConfigUrl() {
    const { verType, channelId } = LaunchConfig.url;
    const { internal, test, release } = settings.hosts;
    const { config } = verType === '2' ? release : verType === '1' ? test : internal;
    const channel = safeName(channelId, settings.packages.internal);
    const url = `${config}/infocenter/static3/${ProductCode.productCode}/upgrade/json/main/${channel}.json`;
    return `${url}${url.includes('?') ? '&' : '?'}dt=${Date.now()}`;
  }
}

/** Hosts give the record as JSON, some of them percent-encoded; an unreadable one leaves the defaults. */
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
