/** Links that come from outside, and lead out of the game. */
import { host } from '../../../framework/host';
import { GameMgr } from '../../../model/session/GameMgr';

/** The whole address, null for what isn't one of the web: other schemes would run in the game's own page. */
export function webAddress(link: string): string | null {
  try {
    const { protocol, href } = new URL(link, globalThis.location?.href);
    return /^https?:$/.test(protocol) ? href : null;
  } catch {
    return null;
  }
}

/** A mini-game has no page that it could leave: there she gets the address to take along. */
export function leaveFor(address: string) {
  if (host.isMiniGame) void GameMgr.it.copyText2Clipboard(address);
  else globalThis.location.href = address;
}
