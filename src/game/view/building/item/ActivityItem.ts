/** Label in the dialog for shop celebrations: the smallest or the largest number of coins that the player can get. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { ActivityItemUI } from '../../../../gen/ui/ui/building/item/ActivityItemUI';
import { BuildingProfit } from '../../../../model/building/BuildingProfit';
import type { MarketingActivityOrderRef } from '../../../../model/building/config/MarketingActivityOrderRefMgr';

export class ActivityItem extends ActivityItemUI {
  setMin({ rewardMinute }: MarketingActivityOrderRef) {
    this.labScore.text = MathUtil.brief(BuildingProfit.total() * rewardMinute);
  }

  setMax(row: MarketingActivityOrderRef) {
    this.setMin(row);
  }
}
