/** What several levels of the pass bring together: each item once, in the order of the levels. */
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
