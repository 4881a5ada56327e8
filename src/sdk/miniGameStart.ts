/**
 * Creates a URL with startup parameters for the client when it runs as a mini-game inside a host app. In a browser, the
 * client reads these parameters from the web page's URL.
 */
import { Global } from '../core/defs/Global';
import { PlatformType } from '../core/defs/PlatformType';
import { BigResPathUtils } from '../runtime/assets/BigResPathUtils';
import { GameConfig } from '../runtime/boot/GameConfig';
import { type MiniGameBuild, settings } from '../runtime/boot/settings';
import { LoginLog } from '../runtime/log/loggers';

/** Layout pixels that stay free below the notch, and below the host app's own button. */
const AIR = 10;
/** If the safe area begins further below the top of the screen than this, the screen has a notch. */
const PLAIN_TOP = 20;
/** Phone model that reports a smaller notch than it has, and the real height of its notch. */
const NOTCHED = { model: 'ANE-AL00', top: 40 };

const NO_BUILD: MiniGameBuild = { scheme: 'wss', packageId: '', basePath: '', auditPath: '' };

export function buildOf(target: string): MiniGameBuild {
  return Object.hasOwn(settings.miniGame.builds, target) ? settings.miniGame.builds[target] : NO_BUILD;
}

/** Returns the heights to keep free at the top of the screen, and the host app's data about the device. */
export function deviceRecord(system: Record<string, any>) {
  const { model = '', brand = '', safeArea, memberButton, screenWidth, screenHeight } = system;
  const top = Number(safeArea?.top) || 0;
  const heights = {
    topHeight: top > PLAIN_TOP ? (model === NOTCHED.model ? NOTCHED.top : top) + AIR : 0,
    ctrlBtnHeight: memberButton ? Number(memberButton.bottom) + AIR : 0,
  };
  if (!Object.keys(system).length) return heights;
  return {
    ...heights,
    model,
    manufacturer: brand,
    os_version: String(system.system ?? '').replace('iOS ', ''),
    resolution: `${screenWidth}*${screenHeight}`,
  };
}

export function startAddress({ basePath, packageId, appName }: MiniGameBuild, versionName: string, device: object) {
  const { startPage, source, appName: commonName } = settings.miniGame;
  const fields = {
    param: 1,
    params: packageId,
    versionName,
    versionCode: GameConfig.VersionCode,
    from: source,
    appName: appName ?? commonName,
    packageName: packageId,
    deviceParams: encodeURIComponent(JSON.stringify(device)),
  };
  const query = Object.entries(fields).map((field) => field.join('='));
  return `${basePath}${startPage}?${query.join('&')}`;
}

const platforms: Record<string, PlatformType> = {
  [PlatformType.IOS]: PlatformType.IOS,
  [PlatformType.ANDROID]: PlatformType.ANDROID,
  [PlatformType.MAC]: PlatformType.MAC,
  [PlatformType.WIN]: PlatformType.PC,
};

/** Sets the operating system that the host app has reported. */
export function takePlatform(name: string) {
  const platform = platforms[name.toLowerCase()];
  if (!platform) {
    LoginLog.warn(`unknown platform ${name}`);
    return;
  }
  Global.platformName = platform;
  if (platform === PlatformType.IOS) BigResPathUtils.enableIosPvr();
}
