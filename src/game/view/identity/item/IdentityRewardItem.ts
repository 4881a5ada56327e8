/** A small icon with its count. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { IdentityRewardItemUI } from '../../../../gen/ui/ui/identity/item/IdentityRewardItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class IdentityRewardItem extends IdentityRewardItemUI {
  override $varName = 'IdentityRewardItem';

  setData(item: ItemVO) {
    this.imgIcon.skin = item.getItemIcon();
    this.lblCount.text = MathUtil.brief(item.count);
  }
}
