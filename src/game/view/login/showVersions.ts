/** Shows the versions of the app and of its resources, because customer service asks players for them. */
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
