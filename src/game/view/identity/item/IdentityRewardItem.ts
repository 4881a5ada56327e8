/** List entry with the icon and the number of an item, which is the reward for a task. */
import { IdentityRewardItemUI } from '../../../../gen/ui/ui/identity/item/IdentityRewardItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { showStack } from '../../common/component/showStack';

export class IdentityRewardItem extends IdentityRewardItemUI {
  override $varName = 'IdentityRewardItem';

  setData(item: ItemVO) {
    showStack(this.imgIcon, this.lblCount, item);
  }
}
