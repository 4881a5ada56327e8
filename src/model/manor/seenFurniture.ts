/** The pieces that she has looked at in the handbook: kept on the server, one list for each of its pages. */
import { CommonProxy } from '../common/CommonProxy';

export type SeenList = 'manorNew' | 'manorNewSuit';

export const seenIn = (list: SeenList): number[] => CommonProxy.re.getJson<number[]>(list, []);

/** Saves the list also where nothing new comes to it. */
export function markSeen(list: SeenList, refIds: readonly number[]) {
  const seen = [...new Set([...seenIn(list), ...refIds])];
  return CommonProxy.re.sendPlayerAppendInfoSave(list, JSON.stringify(seen), true);
}
