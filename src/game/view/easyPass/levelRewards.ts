/** Adds up the rewards of several battle pass levels, so that each item is listed only once. */
import type { EasyPassLevelRewardRef } from '../../../model/easyPass/easyPassTables';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';

export function levelRewards(
  rows: readonly EasyPassLevelRewardRef[],
  kinds: readonly ('baseReward' | 'advancedReward')[],
): ItemVO[] {
  const items: ItemVO[] = [];
  for (const row of rows) for (const kind of kinds) ItemUtils.addItem(items, ItemUtils.getPreviewItem(row[kind]));
  return items;
}
