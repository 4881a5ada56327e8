/** Chooses the channel's adapter when the client starts, by its host and the page's address. */
import { REQ } from '../core/defs/classes';
import { Global } from '../core/defs/Global';
import { PlatformType } from '../core/defs/PlatformType';
import { type Callback, Image, runCallback, stage } from '../engine';
import { host } from '../framework/host';
import { ScreenAdapter } from '../framework/ScreenAdapter';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { SdkForTest } from './SdkForTest';
import { SdkPlatform } from './SdkPlatform';

const MINI_GAME = 'SdkForWx';
const NATIVE = 'SdkForNative';

/** By the address's parameter that names the channel; the first one with a value wins, whatever the value. */
const byParameter = [
  ['native', NATIVE],
  ['web', 'SdkForKbH5'],
  ['quick', 'SdkQuickH5'],
] as const;

const PICTURE_SIZE = [750, 1670] as const;

export class SdkUtils {
  private static preLoadingBg: Image | null = null;

  static init() {
    const name = host.isMiniGame ? MINI_GAME : namedByAddress();
    const Adapter = name ? REQ<SdkPlatform>(name) : undefined;
    SdkPlatform.isNative = !!Adapter && name === NATIVE;
    SdkPlatform.instance = Adapter ? new Adapter() : new SdkForTest();
  }

  /** Finds out where the client's files lie, then goes on: on a page they lie beside it. */
  static initBasePath(callback: Callback) {
    runCallback(callback);
  }

  /** A mini-game has no page whose picture could stand until the login screen does. */
  static showPreLoadingBg() {
    if (!host.isMiniGame || SdkUtils.preLoadingBg) return;
    SdkUtils.preLoadingBg = stage.addChildAt(new Image('ui/login/loading.jpg').size(...PICTURE_SIZE), 0);
    SdkUtils.fitPreLoadingBg();
    // The stage may open later than the files are found.
    stage.hooks.on('resize', SdkUtils, SdkUtils.fitPreLoadingBg);
  }

  private static fitPreLoadingBg() {
    const { preLoadingBg: picture } = SdkUtils;
    if (!picture) return;
    const { contentW, contentH, renderW, renderH } = ScreenAdapter;
    ScreenAdapter.adjustBigMap(picture);
    picture.pos(picture.x + (renderW - contentW) / 2, picture.y + (renderH - contentH) / 2);
  }

  static removePreLoadingBg() {
    stage.hooks.off('resize', SdkUtils, SdkUtils.fitPreLoadingBg);
    SdkUtils.preLoadingBg?.destroy();
    SdkUtils.preLoadingBg = null;
  }

  /** Whether a store's reviewers play where nothing may be sold. */
  static get hideRecharge() {
    return host.isMiniGame && Global.platformName === PlatformType.IOS && Global.isAudit;
  }
}

function namedByAddress() {
  const { urlParams } = WindowMgr.ins();
  return byParameter.find(([parameter]) => urlParams[parameter])?.[1];
}
