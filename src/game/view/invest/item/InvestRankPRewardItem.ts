/**
 * List entry for a range of player ranks in the guild war (商会争锋), with the rewards. The best player also gets a title.
 */
import { EInvestRankType } from '../../../../core/defs/EInvestRankType';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { InvestRankPRewardItemUI } from '../../../../gen/ui/ui/invest/item/InvestRankPRewardItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { InvestRankRef } from '../../../../model/invest/InvestTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { DesignationRefMgr } from '../../../../model/player/DesignationRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { listGoods } from '../../item/item/listGoods';
import { showTier } from './showTier';

/**
 * Shows who holds the rank beside the goods that it earns. If the tier has a title, it is taken
 * out of the rewards and shown in a box of its own, which opens the title's details when tapped.
 */
export class InvestRankPRewardItem extends InvestRankPRewardItemUI {
  override $varName = 'InvestRankPRewardItem';
  /**
   * Item ID of the title, or 0 if the tier has none. The tap handler looks the title up by it and
   * does nothing if there is no match.
   */
  private titleId = 0;

  constructor() {
    super();
    this.boxTitle.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      const title = DesignationRefMgr.it.getDesignationRefById(this.titleId);
      if (title) ViewMgr.it.pushFrom(event.target, 'PlayerTitleDetailView', title);
    });
  }

  setData(tier: InvestRankRef) {
    const holder = showTier(this, tier, EInvestRankType.InvestPersonal);
    // If nobody holds the rank, the names below stay blank and the VIP level counts as 0.
    const player = holder?.rankInfo?.playerInfo;
    this.lblName.text = player?.playerName ?? '';
    this.lblMaster.text = player?.guildName ?? '';
    this.imgVip.skin = PathUtil.getHeadVip(holder?.vipLevel ?? 0);
    const items = ItemUtils.design2itemList(tier.reward);
    // Relies on the title being the first reward. From title, A and B, `shift` takes the title, so
    // the list below shows only A and B. This must happen before `listGoods`.
    const title = tier.hasTitle === 1 ? items.shift() : undefined;
    this.titleId = title?.itemRefId ?? 0;
    this.boxTitle.visible = !!title;
    this.imgTitle.skin = title ? PathUtil.getTitleUrl(title.itemRefId) : '';
    // Moves the list right to make room for the title's box, or back to the left edge without one.
    this.listReward.x = title ? 196 : 0;
    listGoods(this.listReward, items);
  }
}
