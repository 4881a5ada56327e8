/** List entry for a friend, with a button that invites the friend to be the partner for a product. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { InvestmenFriendItemUI } from '../../../../gen/ui/ui/investment/item/InvestmenFriendItemUI';
import type { FriendInfo } from '../../../../model/friend/FriendInfo';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { sendInvitation, showInvitation } from './showInvitation';
import { bonusText } from './showPartner';

/**
 * An invitation needs a product and a player. The friend comes from `dataSource`, while the
 * product id is handed to `update` and kept in `ownId` for the button handlers. `update` has to
 * run before a button is used, since `ownId` is 0 until then.
 */
export class InvestmenFriendItem extends InvestmenFriendItemUI {
  override $varName = 'InvestmenFriendItem';
  private ownId = 0;

  constructor() {
    super();
    this.btnSee.on(NodeEvent.Tap, this, () => FriendUtil.showPlayerDetailView(this.friend.playerId));
    this.btnInvitation.on(NodeEvent.Tap, this, () => {
      void sendInvitation(this.ownId, this.friend.playerId);
    });
    this.btnCancel.on(NodeEvent.Tap, this, () => {
      // Withdraws the invitation, with the same pair of ids and in the same order as
      // `sendInvitation` above.
      void InvestmentProxy.re.send1669(this.ownId, this.friend.playerId);
    });
  }

  private get friend(): FriendInfo {
    return this.dataSource;
  }

  update(ownId: number) {
    this.ownId = ownId;
    const { personality, nickname, playerId } = this.friend;
    this.viewHead.setData(personality);
    this.labName.text = nickname;
    this.lblAdd.text = bonusText(true);
    // The count isn't taken from `FriendInfo` but looked up in the proxy by player id. `Lang.p84`
    // is appended to it as text.
    this.lblNum.text = InvestmentProxy.re.getCount(playerId) + Lang.p84;
    showInvitation(this, ownId, playerId);
  }
}
