/**
 * Server side of the wish tree, where players draw clothes. Its requests arrive in `recruit.ts`, together with those of
 * all other prize draws that share its data tables.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { WishTreeCostType } from '../../../src/runtime/net/protocol/enums';
import type { Call } from '../Call';
import { draw, poolRecord } from '../draws';
import type { Feature } from '../Feature';
import { requireLevelOf } from '../gates';

declare global {
  interface Deeds {
    /** Counts the prizes that the player has drawn from the wish tree. */
    wish: true;
  }
}

export const startItems: Feature['startItems'] = { [eItem.WISH_DIAMOND_COIN]: 2, [eItem.WISH_TREE_COIN]: 10 };

export function wish(call: Call, refId: number, costType: WishTreeCostType) {
  requireLevelOf(call.player, eFnId.wishTree);
  const reward = draw(call, refId, costType);
  call.server.count(call.player, 'wish', costType === WishTreeCostType.TenSummon ? 10 : 1);
  return { ...poolRecord(call, refId), costType, reward };
}
