/** Links to addresses outside the game. */
import { escapeMarkup } from '../../../engine';
import { host } from '../../../framework/host';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GameMgr } from '../../../model/session/GameMgr';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

/**
 * Returns the full address of a web link. Returns null if the link doesn't begin with "http:" or "https:", because
 * other links could run code in the game's web page.
 */
export function webAddress(link: string): string | null {
  // There is no `URL` class if the game runs as a mini-game in another app. Only full addresses are accepted there.
  if (typeof URL === 'undefined') return /^https?:\/\/[^\s/]/i.test(link) ? link : null;
  try {
    const { protocol, href } = new URL(link, globalThis.location?.href);
    return /^https?:$/.test(protocol) ? href : null;
  } catch {
    return null;
  }
}

/**
 * Opens a web address in place of the game. If the game runs as a mini-game in another app, this isn't possible: the
 * address is copied instead, or shown to the player.
 */
export function leaveFor(address: string) {
  if (SdkPlatform.hostCan('copy')) void GameMgr.it.copyText2Clipboard(address);
  else if (host.isMiniGame) UIHelper.showTips(escapeMarkup(address));
  else globalThis.location.href = address;
}
