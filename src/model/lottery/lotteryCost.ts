/** Price of a prize draw for the logged-in player. It depends on their tickets and their VIP level. */
import type { WishTreeCostType } from '../../runtime/net/protocol/enums';
import { ItemUtils } from '../item/ItemUtils';
import { GlobalData } from '../player/GlobalData';
import { drawPrice, type LotteryCost } from './drawPrice';
import { PoolInfoRefMgr } from './PoolInfoRefMgr';

const NOTHING = { id: 0, count: 0 };

export function getLotteryCost(poolId: number, costType: WishTreeCostType): LotteryCost {
  const row = PoolInfoRefMgr.it.getPoolInfoRefById(poolId);
  if (!row) return { ticket: NOTHING, item: NOTHING };
  return drawPrice(row, costType, GlobalData.player.vipLevel, (id) => ItemUtils.getResItemNum(id));
}
