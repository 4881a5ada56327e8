/** List entry for one of the player's products, with a button that invites another player to be the partner for it. */
import { NodeEvent } from '../../../../engine';
import { InviteItemUI } from '../../../../gen/ui/ui/investment/item/InviteItemUI';
import type { InvestmentInfoVO } from '../../../../model/investment/InvestmentInfoVO';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import { listGoods } from '../../item/item/listGoods';
import { sendInvitation, showInvitation } from './showInvitation';

/**
 * This is the reverse of `InvestmenFriendItem`: the product differs from entry to entry, and the
 * player to invite is handed to `update`. That id is kept in `playerId` for the two button
 * handlers, which read it together with the current product at the time of the tap. It is 0 until
 * `update` has run.
 */
export class InviteItem extends InviteItemUI {
  override $varName = 'InviteItem';
  private playerId = 0;

  constructor() {
    super();
    this.btnInvitation.on(NodeEvent.Tap, this, () => {
      void sendInvitation(this.product.uniqueId, this.playerId);
    });
    this.btnCancel.on(NodeEvent.Tap, this, () => {
      // The request takes the product id first and the player id second, like `sendInvitation`.
      // Both are numbers here, so the compiler wouldn't notice if they were swapped.
      void InvestmentProxy.re.send1669(this.product.uniqueId, this.playerId);
    });
  }

  private get product() {
    return (this.dataSource as InvestmentInfoVO).baseInfo;
  }

  update(playerId: number) {
    this.playerId = playerId;
    this.viewCard.setData(this.product);
    listGoods(this.uiReward, InvestmentUtils.rewardsOf(this.product));
    // Gets the same product and player as the buttons, so that what is shown and what a tap sends
    // concern the same invitation.
    showInvitation(this, this.product.uniqueId, playerId);
  }
}
