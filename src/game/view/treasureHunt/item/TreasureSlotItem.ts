/**
 * Slot on the ring of rewards from which players draw in the treasure hunt (寻宝). If a reward is guaranteed within a
 * certain number of draws, its slot shows that number.
 */
import { Lang } from '../../../../core/text/Lang';
import { TreasureSlotItemUI } from '../../../../gen/ui/ui/treasure/item/TreasureSlotItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { DynamicTreasureProxy } from '../../../../model/treasureHunt/DynamicTreasureProxy';
import type { TreasureRewardRef } from '../../../../model/treasureHunt/DynamicTreasureRefMgr';

export class TreasureSlotItem extends TreasureSlotItemUI {
  override $varName = 'TreasureSlotItem';

  setData({ index, reward, specialTimes }: TreasureRewardRef) {
    this.item.setData(ItemUtils.design2itemList(reward)[0]);
    this.imgTime.visible = specialTimes > 0;
    this.lbTime.text = (DynamicTreasureProxy.re.getIndexInfo(index)?.count ?? specialTimes) + Lang.p799;
  }
}
