/** Reads the parameters of the web page's address, and the settings that depend on the address. */
import { eWebsiteType } from '../../core/defs/eWebsiteType';
import { Global } from '../../core/defs/Global';
import { GameUtil } from '../../core/util/GameUtil';
import { loader } from '../../engine';
import { BaseManager } from '../../framework/BaseManager';
import { LoginLog } from '../log/loggers';
import { maskSecrets } from '../log/maskSecrets';
import { GameConfig } from './GameConfig';
import { safeName } from './safeName';
import { settings } from './settings';

export class WindowMgr extends BaseManager {
  /** True if screens and controls show their names from the layouts. Helps with layout work. */
  static isLabel = false;

  private params: Record<string, string> | null = null;
  private address = '';

  /** Address to read instead of the web page's address. Set it before the parameters are first read. */
  set url(address: string) {
    this.address = address;
  }

  get urlParams(): Record<string, string> {
    this.params ??= this.readAddress();
    Global.isLocal = !!this.params.local && GameConfig.websiteType === eWebsiteType.internal;
    Global.printUrl = loader.printUrl = !!this.params.printUrl;
    return this.params;
  }

  get gameName() {
    return this.urlParams.appName || '';
  }

  get regPackageName() {
    return this.urlParams.packageName || GameConfig.channelPackage || '';
  }

  /** Adds the parameters of an address, and replaces those that already exist. The values stay encoded. */
  updateUrlParams(address: string) {
    if (!address) return;
    this.params ??= this.readAddress();
    this.merge(this.params, address);
  }

  private readAddress() {
    const address = this.address || globalThis.location?.href || '';
    const params: Record<string, string> = Object.create(null);
    const place = address.split('?')[0];
    for (const [website, markers] of settings.markers) {
      if (markers.some((marker) => place.includes(marker))) GameConfig.websiteType = website;
    }
    if (GameConfig.websiteType === eWebsiteType.external_test_pvcn && place.includes('game.html')) {
      params.params = settings.packages.mainlandTest;
    }
    GameConfig.isWss = address.includes('https');
    this.merge(params, address);
    WindowMgr.isLabel = !!params.label;
    Global.fzFontName = safeName(params.fzFontName, '');
    GameUtil.setAppType();
    GameUtil.setPlatformName();
    Global.isSimulator = params.isSimulator === '1';
    LoginLog.info(`appType=${Global.appType} platform=${Global.platformName} simulator=${Global.isSimulator}`);
    return params;
  }

  private merge(params: Record<string, string>, address: string) {
    for (const pair of address.split('?')[1]?.split('&') ?? []) {
      const [key, value] = pair.split('=');
      if (key) params[key] = value;
    }
    LoginLog.info(`启动参数: ${maskSecrets(JSON.stringify(params))}`);
  }
}
