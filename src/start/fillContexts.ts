/** Gives lower layers access to data and functions of higher layers, which they can't import. */
import { gameContext } from '../core/util/gameContext';
import { clock, noteTap, showTapNames, stage, tapTime } from '../engine';
import { host } from '../framework/host';
import { ScreenAdapter } from '../framework/ScreenAdapter';
import { AccountManager } from '../login/account/AccountManager';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { screenSettings } from '../mg/view/common/screenSettings';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { GlobalData } from '../model/player/GlobalData';
import { WxLocalFile } from '../runtime/assets/WxLocalFile';
import { openScreens } from '../runtime/be/openScreens';
import { GameConfig } from '../runtime/boot/GameConfig';
import { LaunchConfig } from '../runtime/boot/LaunchConfig';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { Http } from '../runtime/net/Http';
import { netContext } from '../runtime/net/netContext';
import { SdkPlatform } from '../sdk/SdkPlatform';

const account = () => AccountManager.ins().getAccountInfo();
/** Last id that `screenId` returned for a screen that isn't open. Such ids are negative, so no open screen has them. */
let spareIds = 0;
/**
 * If a request is sent within this many milliseconds after the tap that has led to it, the client assumes that the
 * player waits for the reply.
 */
const PATIENCE = 2000;

export function fillContexts() {
  netContext.mask = ViewMgr.it;
  netContext.isAwaited = () => clock.now() - tapTime() < PATIENCE;
  stage.hooks.offAllCaller(netContext);
  stage.hooks.on('release', netContext, noteTap);
  openScreens.stack = ViewMgr.it;
  netContext.serverName = (id) => AccountManager.ins().getServerById(id)?.name;
  Object.assign(gameContext, {
    player: () => GlobalData.player,
    account,
    loginServer: () => AccountManager.ins().getLoginServer(),
    channel: () => SdkPlatform.instance ?? null,
    mainUILayer: () => LayerMgr.it.mainUILayer ?? null,
    screenId: (screen) => {
      const name = typeof screen === 'string' ? screen : (screen as { NAME: string }).NAME;
      return ViewMgr.it.getMediator(name)?.getUIID() ?? --spareIds;
    },
    wordCheckUrl: () => GameConfig.wordCheckUrl,
    deviceId: () => account()?.deviceId || LaunchConfig.url.deviceInfo.device_id || '',
    post: (url, fields) => Http.post(url, fields),
    cacheFile: (name) => WxLocalFile.cacheFile(name, name),
  } satisfies typeof gameContext);
}

/**
 * Sets how much space screens leave free at the top and bottom, for example for the notch and the host app's buttons.
 */
export function fitSafeArea() {
  const { topHeight, ctrlBtnHeight, bottomHeight, deviceTopHeight } = LaunchConfig.url.deviceInfo;
  const heights = host.isMiniGame
    ? [topHeight, ctrlBtnHeight, bottomHeight]
    : host.isNative
      ? [deviceTopHeight, deviceTopHeight, bottomHeight]
      : [];
  const [top = 0, controlButton = 0, bottom = 0] = heights.map((height) => Number(height) || 0);
  const { headH, footH } = ScreenAdapter;
  screenSettings.topHeight = Math.max(top, headH);
  screenSettings.controlButtonHeight = controlButton;
  // Screens already end above the home bar, so its height is subtracted.
  screenSettings.bottomHeight = Math.max(0, bottom - footH);
  screenSettings.labels = WindowMgr.isLabel;
  if (WindowMgr.isLabel) showTapNames();
}
