/** Chooses the channel's adapter when the client starts, by its host and the page's address. */
import { REQ } from '../core/defs/classes';
import { Global } from '../core/defs/Global';
import { PlatformType } from '../core/defs/PlatformType';
import { type Callback, runCallback } from '../engine';
import { host } from '../framework/host';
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

export class SdkUtils {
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

  /** Whether a store's reviewers play where nothing may be sold. */
  static get hideRecharge() {
    return host.isMiniGame && Global.platformName === PlatformType.IOS && Global.isAudit;
  }
}

function namedByAddress() {
  const { urlParams } = WindowMgr.ins();
  return byParameter.find(([parameter]) => urlParams[parameter])?.[1];
}
