/** List entry for an invitation: shows the other player's product, and the time until the invitation expires. */
import { Second } from '../../../../core/defs/Constants';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import { ApplyItemUI } from '../../../../gen/ui/ui/investment/item/ApplyItemUI';
import { opens } from '../../../../mg/view/common/opens';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import type { InvestmentWorldInfoVO } from '../../../../model/investment/InvestmentWorldInfoVO';
import { countDown } from '../../common/countDown';
import { listGoods } from '../../item/item/listGoods';
import { showPartner } from './showPartner';

/**
 * The entry holds no copy of its invitation but reads it from `dataSource` through a getter. The
 * button handlers are registered once in the constructor, and still act on the invitation that is
 * current at the time of the tap. `dataSource` therefore has to be set before `update` runs or a
 * button is tapped.
 */
export class ApplyItem extends ApplyItemUI {
  override $varName = 'ApplyItem';

  constructor() {
    super();
    this.btnSee.on(NodeEvent.Tap, this, () => FriendUtil.showPlayerDetailView(this.invitation.playerId));
    opens(this.btnInvitation, 'SelectCombineDialog', () => this.invitation.baseInfo.uniqueId);
    this.btnCancel.on(NodeEvent.Tap, this, () => {
      const { playerId, baseInfo } = this.invitation;
      // Declines the invitation. No product of the player takes part, so the first argument is
      // null, and the last one is false. `CombineItem` and `SelectCombineItem` send the same
      // request with true and the id of an own product.
      void InvestmentProxy.re.send1659(null, playerId, baseInfo.uniqueId, false);
    });
  }

  private get invitation(): InvestmentWorldInfoVO {
    return this.dataSource;
  }

  update() {
    const { invitation, lblTime } = this;
    this.viewCard.setData(invitation.baseInfo);
    listGoods(this.uiReward, InvestmentUtils.rewardsOf(invitation.baseInfo));
    showPartner(this, invitation);
    // The constant is a number of seconds, and `Second` converts it to the unit of `invitedTime`.
    // With a constant of 60, the countdown ends one minute after the invitation was made.
    const end = invitation.invitedTime + GameUtil.getConstantRefNumber('sendPersonalCD') * Second;
    countDown(lblTime, end, '');
  }
}
