/** Tells which app and which resources the player has: what support asks for first. */
import type { Label } from '../../../engine';
import { host } from '../../../framework/host';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { WindowMgr } from '../../../runtime/boot/WindowMgr';

export function showVersions({ lbApp, lbRes }: { lbApp: Label; lbRes: Label }) {
  const { versionName, versionCode } = WindowMgr.ins().urlParams;
  const isApp = host.isNative || host.isMiniGame;
  lbApp.text = isApp ? `App:${versionName}(${versionCode})` : String(GameConfig.VersionCode);
  lbRes.text = isApp ? `Res:${GameConfig.VersionName}(${GameConfig.VersionCode})` : '';
}
