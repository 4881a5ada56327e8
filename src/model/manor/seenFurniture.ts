/** Remembers on the server which new furniture the player has seen in the handbook of the manor (家园). */
import { CommonProxy } from '../common/CommonProxy';

/** List of furniture that the player has seen in the handbook: either single pieces, or pieces of furniture suits. */
export type SeenList = 'manorNew' | 'manorNewSuit';

export const seenIn = (list: SeenList): number[] => CommonProxy.re.getJson<number[]>(list, []);

/** Adds pieces of furniture to the list, and saves it on the server even if nothing has changed. */
export function markSeen(list: SeenList, refIds: readonly number[]) {
  const seen = [...new Set([...seenIn(list), ...refIds])];
  return CommonProxy.re.sendPlayerAppendInfoSave(list, JSON.stringify(seen), true);
}
