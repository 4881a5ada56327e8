/** Constants that depend on where the client runs. `fixHostConstants` sets them once at startup. */
import { host } from '../../framework/host';
import { Space1, Space2, Space4 } from './Constants';

// Spaces between words on the screen. `Space1_2` is one space in the installed app and two elsewhere, because the app
// draws spaces wider.
export let Space1_2 = Space2;
export let Space2_4 = Space4;
export let Space4_7 = ' '.repeat(7);

/** True if the client runs as a mini-game in a short-video app, which sets the global variable `KSMiniGame`. */
export let onKSMiniGame = false;
/** True if the client runs as a mini-game inside any host app. The `Ks` in the name is misleading. */
export let isKsMiniGame = false;
/**
 * True on iOS, and when the client runs as a mini-game inside a host app. Prices are shown there in soul jade, an item
 * that players buy. Elsewhere, prices are shown in yuan.
 */
export let isIOSAndMiniGame = false;

export function fixHostConstants(isIOS: boolean) {
  [Space1_2, Space2_4, Space4_7] = host.isNative ? [Space1, Space2, Space4] : [Space2, Space4, ' '.repeat(7)];
  onKSMiniGame = Number((globalThis as { KSMiniGame?: unknown }).KSMiniGame) === 1;
  isKsMiniGame = host.isMiniGame || onKSMiniGame;
  isIOSAndMiniGame = isIOS || isKsMiniGame;
}
