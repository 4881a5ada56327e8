/**
 * Chooses the platform's adapter at startup. If the client runs as a mini-game inside a host app, also finds the game's
 * files and shows a loading picture.
 */
import { eWebsiteType } from '../core/defs/eWebsiteType';
import { Global } from '../core/defs/Global';
import { PlatformType } from '../core/defs/PlatformType';
import { type Callback, frameAnimations, Image, loader, miniGameHost, runCallback, stage } from '../engine';
import { host } from '../framework/host';
import { ScreenAdapter } from '../framework/ScreenAdapter';
import { environmentOf } from '../runtime/boot/environments';
import { LaunchConfig } from '../runtime/boot/LaunchConfig';
import { settings } from '../runtime/boot/settings';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { LoginLog } from '../runtime/log/loggers';
import { Http } from '../runtime/net/Http';
import { buildOf, deviceRecord, startAddress, takePlatform } from './miniGameStart';
import { SdkForKbH5 } from './SdkForKbH5';
import { SdkForKs } from './SdkForKs';
import { SdkForNative } from './SdkForNative';
import { SdkForTest } from './SdkForTest';
import { SdkForWx } from './SdkForWx';
import { SdkPlatform } from './SdkPlatform';
import { SdkQuickH5 } from './SdkQuickH5';
import { shellTopHeight } from './shellTopHeight';

/**
 * URL parameters, and the adapter that each one selects. If a URL contains several of them, the first in this list
 * wins.
 */
const byParameter = [
  ['native', SdkForNative],
  ['web', SdkForKbH5],
  ['quick', SdkQuickH5],
] as const;

const miniGameAdapters: Record<string, new () => SdkPlatform> = { SdkForWx, SdkForKs };
/** Milliseconds between two pictures of an animation in mini-games on iOS, where drawing is slow. */
const SLOW_FRAMES = 100;

const PICTURE_SIZE = [750, 1670] as const;

export class SdkUtils {
  /**
   * Name of the build in `settings.miniGame.builds` that is used when the client runs as a mini-game inside a host app.
   */
  static INIT_SDK_NAME: string = settings.miniGame.target;
  /** Address of the mini-game's files. */
  static basePath = '';
  /** Address of the mini-game's files while an app store's staff review the game. */
  static basePathAudit = '';
  static packageName = '';
  static versionName = '';

  private static preLoadingBg: Image | null = null;

  static init() {
    SdkPlatform.isNative = false;
    if (host.isMiniGame) {
      miniGameHost()?.setKeepScreenOn?.({ keepScreenOn: true });
      SdkUtils.initMiniGame();
      if (Global.platformName === PlatformType.IOS) frameAnimations.interval = SLOW_FRAMES;
      return;
    }
    const { urlParams } = WindowMgr.ins();
    const Adapter = byParameter.find(([parameter]) => urlParams[parameter])?.[1] ?? SdkForTest;
    SdkPlatform.isNative = Adapter === SdkForNative;
    SdkPlatform.instance = new Adapter();
    if (host.isNative) LaunchConfig.url.deviceInfo.deviceTopHeight = shellTopHeight();
  }

  // ---- preparing mini-games

  static initMiniGame() {
    const Adapter = miniGameAdapters[settings.miniGame.adapter] ?? SdkForWx;
    SdkPlatform.instance = new Adapter();
    const build = buildOf(SdkUtils.INIT_SDK_NAME);
    Global.WxWsProtocol = build.scheme;
    SdkUtils.basePath = build.basePath;
    SdkUtils.basePathAudit = build.auditPath;
    SdkUtils.packageName = Global.wxPackageName = build.packageId;
    SdkUtils.versionName = '1.0.0';
    const system = SdkPlatform.instance.getSystemInfo();
    Global.wxSystemInfo = system;
    const address = startAddress(build, SdkUtils.versionName, deviceRecord(system));
    LoginLog.info(`${address} ${JSON.stringify(system)}`);
    WindowMgr.ins().url = address;
    // Reading the parameters sets the operating system to a guess. The host app's answer below replaces this guess.
    WindowMgr.ins().urlParams;
    LaunchConfig.url.parse(address);
    if (system.platform) takePlatform(String(system.platform));
  }

  /**
   * Finds out where the game's files are, and then calls back. Only mini-games have to ask the operator for the
   * address.
   */
  static async initBasePath(callback: Callback) {
    if (host.isMiniGame) loader.basePath = (await askForBasePath()) + settings.resources;
    runCallback(callback);
  }

  /**
   * Shows a picture until the login screen opens. Only mini-games need it, because web pages contain such a picture
   * already.
   */
  static showPreLoadingBg() {
    if (!host.isMiniGame || SdkUtils.preLoadingBg) return;
    SdkUtils.preLoadingBg = stage.addChildAt(new Image('ui/login/loading.jpg').size(...PICTURE_SIZE), 0);
    SdkUtils.fitPreLoadingBg();
    // The stage can still change its size after the picture was added.
    stage.hooks.on('resize', SdkUtils, SdkUtils.fitPreLoadingBg);
  }

  private static fitPreLoadingBg() {
    const { preLoadingBg: picture } = SdkUtils;
    if (!picture) return;
    const { contentW, renderW, top } = ScreenAdapter;
    ScreenAdapter.adjustBigMap(picture);
    picture.pos(picture.x + (renderW - contentW) / 2, picture.y + top);
  }

  static removePreLoadingBg() {
    stage.hooks.off('resize', SdkUtils, SdkUtils.fitPreLoadingBg);
    SdkUtils.preLoadingBg?.destroy();
    SdkUtils.preLoadingBg = null;
  }

  /** True while an app store's staff review a mini-game on iOS. Purchases are hidden then. */
  static get hideRecharge() {
    return host.isMiniGame && Global.platformName === PlatformType.IOS && Global.isAudit;
  }
}

/**
 * Returns the address of the game's files, which is part of the platform's configuration. Also stores this
 * configuration for the login.
 */
async function askForBasePath(): Promise<string> {
  try {
    const answer = await Http.post(documentUrl());
    Global.gameConfigDataTemp = answer;
    const { audit, channelJsonConfigs } = (answer.resourcesUpdateConfigV3 ?? answer).gameConfig;
    SdkUtils.basePath = channelJsonConfigs?.clientPath || SdkUtils.basePath;
    SdkUtils.basePathAudit = channelJsonConfigs?.clientAuditPath || SdkUtils.basePathAudit;
    return audit ? SdkUtils.basePathAudit : SdkUtils.basePath;
  } catch (error) {
    LoginLog.error("the platform's configuration can't be loaded or read", error);
    return SdkUtils.basePath;
  }
}

function documentUrl() {
  const { INIT_SDK_NAME, packageName, versionName } = SdkUtils;
  const { hosts, folder } = environmentOf(INIT_SDK_NAME === 'ej' ? eWebsiteType.release_ej : eWebsiteType.internal);
  const url = `${settings.hosts[hosts].config}${folder}${packageName}.json`;
  return versionName ? `${url}?app_ver_name=V${versionName}` : url;
}
