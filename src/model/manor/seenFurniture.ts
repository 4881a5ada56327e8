/** Remembers on the server which new furniture the player has seen in the handbook of the manor (家园). */
import { CommonProxy } from '../common/CommonProxy';

/**
 * Name of a list on the server. It contains furniture that the player has seen in the handbook, on the tab for single
 * pieces (`manorNew`) or for suits (`manorNewSuit`).
 */
export type SeenList = 'manorNew' | 'manorNewSuit';

export const seenIn = (list: SeenList): number[] => CommonProxy.re.getJson<number[]>(list, []);

/** Marks pieces of furniture as seen, and saves the list of seen furniture on the server. */
export function markSeen(list: SeenList, refIds: readonly number[]) {
  const seen = [...new Set([...seenIn(list), ...refIds])];
  return CommonProxy.re.sendPlayerAppendInfoSave(list, JSON.stringify(seen), true);
}
