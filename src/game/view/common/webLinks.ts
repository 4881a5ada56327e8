/** Links to addresses outside the game. */
import { escapeMarkup } from '../../../engine';
import { host } from '../../../framework/host';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GameMgr } from '../../../model/session/GameMgr';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

/** Returns the full web address, or null if it doesn't begin with http or https. Other links could run code. */
export function webAddress(link: string): string | null {
  // When the client runs as a mini-game inside a host app, the `URL` class may be missing. Then only full addresses are
  // accepted.
  if (typeof URL === 'undefined') return /^https?:\/\/[^\s/]/i.test(link) ? link : null;
  try {
    const { protocol, href } = new URL(link, globalThis.location?.href);
    return /^https?:$/.test(protocol) ? href : null;
  } catch {
    return null;
  }
}

/**
 * Opens an address outside the game. Where a host app doesn't allow that, copies the address or shows it to the player.
 */
export function leaveFor(address: string) {
  if (SdkPlatform.hostCan('copy')) void GameMgr.it.copyText2Clipboard(address);
  else if (host.isMiniGame) UIHelper.showTips(escapeMarkup(address));
  else globalThis.location.href = address;
}
