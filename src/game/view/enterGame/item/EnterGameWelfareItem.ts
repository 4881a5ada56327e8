/** List entry for a welcome gift, with all items in it. */
import { eEnterGameWelafe } from '../../../../core/defs/Images';
import type { List } from '../../../../engine';
import { EnterGameWelfareItemUI } from '../../../../gen/ui/ui/enterGame/item/EnterGameWelfareItemUI';
import { EnterGameProxy } from '../../../../model/enterGame/EnterGameProxy';
import type { EnterGameRewardsRef } from '../../../../model/enterGame/EnterGameRewardsRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { EnterGameItemBox } from './EnterGameItemBox';

export class EnterGameWelfareItem extends EnterGameWelfareItemUI {
  setData({ refId, reward }: EnterGameRewardsRef) {
    // The title picture is looked up by refId, so each gift in this list needs an entry in
    // eEnterGameWelafe.
    this.imgTitle.skin = eEnterGameWelafe[refId];
    const items = ItemUtils.design2itemList(reward);
    const list: List = this.listReward;
    list.itemRender = EnterGameItemBox;
    // The handler keeps the items and refId of this call. It is replaced whenever the entry gets
    // new data, and before the array is set, so cells are not drawn with the data of an earlier
    // gift.
    list.renderHandler = (cell: EnterGameItemBox, index: number) => {
      cell.setData(items[index]);
      // A gift is claimed as a whole, so all its cells get the same state.
      cell.showClaimed(EnterGameProxy.re.isClaimed(refId));
    };
    list.array = items;
  }
}
