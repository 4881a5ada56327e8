/** List entry for a product that the player has developed. Buttons find a partner for the sale, or claim its reward. */
import { eState } from '../../../../core/defs/eState';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { ProductItemUI } from '../../../../gen/ui/ui/investment/item/ProductItemUI';
import { opens } from '../../../../mg/view/common/opens';
import type { InvestmentInfoVO } from '../../../../model/investment/InvestmentInfoVO';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import { listGoods } from '../../item/item/listGoods';

/**
 * The state of the product and the places where it was published decide what the entry shows.
 * `update` derives the visibility of all parts from these two, while the buttons read the product
 * from `dataSource` when they are tapped.
 */
export class ProductItem extends ProductItemUI {
  override $varName = 'ProductItem';

  constructor() {
    super();
    opens(this.btnCombine, 'CombineDialog', () => [this.project]);
    this.btnReward.on(NodeEvent.Tap, this, () => {
      void InvestmentProxy.re.send1661(this.project.baseInfo.uniqueId);
    });
  }

  private get project(): InvestmentInfoVO {
    return this.dataSource;
  }

  update() {
    const { baseInfo, endingInfo } = this.project;
    const isListed = baseInfo.state === eState.listing;
    this.viewCard.setData(baseInfo);
    listGoods(this.uiReward, InvestmentUtils.rewardsOf(baseInfo));
    // The two buttons exclude each other, since each needs a different state. In any other state,
    // both are hidden.
    this.btnCombine.visible = baseInfo.state === eState.endOfProject;
    this.btnReward.visible = this.lblTip.visible = isListed;
    // Passes the same condition that shows the button, so the badge goes along with the claimable
    // reward.
    RPMgr.setIcon(isListed, this.btnReward);
    this.imgServer.visible = endingInfo.worldFlag;
    this.imgGuild.visible = endingInfo.guildFlag;
    this.imgFriend.visible = endingInfo.Infos.length > 0;
    // Reads the flags back from the three icons, so it has to come after the lines that set them.
    const isPublished = [this.imgServer, this.imgGuild, this.imgFriend].some(({ visible }) => visible);
    // At most one of `boxList` and `lbl` is visible, and neither for a listed product. If the
    // product isn't listed and only `guildFlag` is set, the box appears with just the guild icon.
    // With no flag and no entry in `Infos`, the label appears instead.
    this.boxList.visible = !isListed && isPublished;
    this.lbl.visible = !isListed && !isPublished;
  }
}
