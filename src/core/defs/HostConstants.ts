/** Constants that depend on where the client runs; fixed once at start, by `fixHostConstants`. */
import { host } from '../../framework/host';
import { Space1, Space2, Space4 } from './Constants';

// Gaps in texts: the native shell draws blanks wider.
export let Space1_2 = Space2;
export let Space2_4 = Space4;
export let Space4_7 = ' '.repeat(7);

/** Inside the short-video platform's mini-game host, which sets a flag on the page. */
export let onKSMiniGame = false;
/** Inside any mini-game host. */
export let isKsMiniGame = false;
/** On iOS or in a mini-game host prices are paid as listed; elsewhere `priceDiscount` stands between the two. */
export let isIOSAndMiniGame = false;

export function fixHostConstants(isIOS: boolean) {
  [Space1_2, Space2_4, Space4_7] = host.isNative ? [Space1, Space2, Space4] : [Space2, Space4, ' '.repeat(7)];
  onKSMiniGame = Number((globalThis as { KSMiniGame?: unknown }).KSMiniGame) === 1;
  isKsMiniGame = host.isMiniGame || onKSMiniGame;
  isIOSAndMiniGame = isIOS || isKsMiniGame;
}
