/** Hourly reward for a rank in the arena, and the picture for each rank group (a named range of ranks). */
import { ArenaRankRefMgr } from '../../../model/arena/ArenaRankRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';

export function hourlyItem(rank: number): ItemVO | undefined {
  const ranks = ArenaRankRefMgr.it;
  const row = ranks.getRef(ranks.maxRank(rank)) ?? ranks.getRef(ranks.layerNumber(rank)?.ref.refId ?? 0);
  return ItemUtils.design2itemList(row?.minRwd)[0];
}

/** Returns the picture for a rank group of the arena (`ArenaPartitionRef`). */
export const emblemOf = (partitionId: number) => `ui/arena/arena_icon_lotus_0${partitionId - 1}.png`;
