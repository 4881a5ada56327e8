/** Links that come from outside, and lead out of the game. */
import { escapeMarkup } from '../../../engine';
import { host } from '../../../framework/host';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GameMgr } from '../../../model/session/GameMgr';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

/** The whole address, null for what isn't one of the web: other schemes would run in the game's own page. */
export function webAddress(link: string): string | null {
  // Mini-games know no relative address either.
  if (typeof URL === 'undefined') return /^https?:\/\/[^\s/]/i.test(link) ? link : null;
  try {
    const { protocol, href } = new URL(link, globalThis.location?.href);
    return /^https?:$/.test(protocol) ? href : null;
  } catch {
    return null;
  }
}

/** A mini-game has no page that it could leave: there she gets the address to take along, or to read. */
export function leaveFor(address: string) {
  if (SdkPlatform.hostCan('copy')) void GameMgr.it.copyText2Clipboard(address);
  else if (host.isMiniGame) UIHelper.showTips(escapeMarkup(address));
  else globalThis.location.href = address;
}
