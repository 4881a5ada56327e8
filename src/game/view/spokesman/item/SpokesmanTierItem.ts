/** List entry with the reward for a range of ranks by wealth. Players get it when the new spokesman (代言人) is chosen. */
import { Lang } from '../../../../core/text/Lang';
import { SpokesmanTierItemUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanTierItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { SpokesmanRewardRef } from '../../../../model/spokesman/SpokesmanRewardRefMgr';

export class SpokesmanTierItem extends SpokesmanTierItemUI {
  override $varName = 'SpokesmanTierItem';

  setData({ rank1, rank2, reward, designation }: SpokesmanRewardRef) {
    const places = rank1 === rank2 ? rank1 : `${rank1}~${rank2}`;
    const [goods] = ItemUtils.design2itemList(reward);
    this.lbPlace.text = `${Lang.p194}${places}${Lang.p195}`;
    this.title.setTitle(designation, 0);
    this.imgReward.skin = goods?.getItemIcon() ?? '';
    this.lbReward.text = `×${goods?.count ?? 0}`;
  }
}
