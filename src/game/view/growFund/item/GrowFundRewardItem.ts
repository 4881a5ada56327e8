/** List entry for one reward of a growth fund, with a tick if the player has claimed it. */
import { GrowFundRewardItemUI } from '../../../../gen/ui/ui/growFund/item/GrowFundRewardItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class GrowFundRewardItem extends GrowFundRewardItemUI {
  override $varName = 'GrowFundRewardItem';

  setData({ item, isTaken }: { item: ItemVO; isTaken: boolean }) {
    this.item.setData(item);
    this.boxTaken.visible = isTaken;
  }
}
