/** The page address as a flat map of texts, and what it says of where the client runs. */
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
  /** Shows the layout names of screens and of what can be tapped. */
  static isLabel = false;

  private params: Record<string, string> | null = null;
  private address = '';

  /** An address to read instead of the page's; to be set before the first read. */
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

  /** Merges the pairs after an address's "?"; later ones win, nothing is decoded. */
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
