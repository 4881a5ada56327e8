/**
 * List entry with the rewards for ranks in the weekly auditions, where players' outfits compete for roles in a theatre
 * play. For the best ranks, it also shows the player who has the rank.
 */
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { RankTierItem } from '../../rankActivity/item/RankTierItem';
import { BuildingStarCommonTwoTitleItem } from './BuildingStarCommonTwoTitleItem';

export class StarTierItem extends RankTierItem {
  override $varName = 'StarTierItem';
  private readonly plate = this.boxHolder.addChild(new BuildingStarCommonTwoTitleItem());

  protected override showHolder(holder: CommonRankVO | undefined) {
    super.showHolder(holder, false);
    this.face.head.imgVip.visible = true;
    this.lbVip.text = '';
    this.plate.visible = !!holder;
    this.plate.pos(424, 8);
    if (!holder) return;
    this.lbIdentity.text = holder.getServerName();
    this.plate.setOtherData(holder.getPopularityLevel());
  }
}
