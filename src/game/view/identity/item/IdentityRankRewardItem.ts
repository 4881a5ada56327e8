/** List entry with a reward for a merchant rank. It gets a stamp once the player has the reward. */
import { IdentityRankRewardItemUI } from '../../../../gen/ui/ui/identity/item/IdentityRankRewardItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class IdentityRankRewardItem extends IdentityRankRewardItemUI {
  override $varName = 'IdentityRankRewardItem';

  setData(item: ItemVO) {
    this.viewItem.setData(item);
  }

  set isReceived(isReceived: boolean) {
    this.imgGot.visible = isReceived;
  }
}
