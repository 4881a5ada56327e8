/** List entry for an item in the reward for a task. Shows the item's icon, and how many the player gets. */
import { IdentityRewardItemUI } from '../../../../gen/ui/ui/identity/item/IdentityRewardItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { showStack } from '../../common/component/showStack';

export class IdentityRewardItem extends IdentityRewardItemUI {
  override $varName = 'IdentityRewardItem';

  setData(item: ItemVO) {
    showStack(this.imgIcon, this.lblCount, item);
  }
}
