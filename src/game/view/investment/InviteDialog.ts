/** Dialog where the player invites another player to be the partner for one of the player's finished products. */
import { eState } from '../../../core/defs/eState';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import type { CmdOtherPlayerDescVO } from '../../../gen/proto/friend_pb';
import { InviteDialogUI } from '../../../gen/ui/ui/investment/InviteDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InviteItem } from './item/InviteItem';
import { bonusText, isMate } from './item/showPartner';

/**
 * The dialog gets the invited player as its argument and shows their details once, in `onInitUI`.
 * The list holds the player's own products in the state `endOfProject`, and its rows are told only
 * the ID of the other player. `showProducts` reads these products from the proxy without sending a
 * request, first on opening and then after the messages named in `reactions`. The type picks just
 * the fields the dialog reads, so a caller can pass a plain object with these six.
 */
type Card = Pick<
  CmdOtherPlayerDescVO,
  'nickname' | 'playerPersonality' | 'friend' | 'guildId' | 'playerId' | 'serverId'
>;

declare global {
  interface ScreenArgs {
    /** Player to invite. */
    InviteDialog: Card;
  }
}

export class InviteDialog extends BaseMediator<InviteDialogUI> {
  static override readonly NAME = 'InviteDialog';
  override readonly layout = InviteDialogUI;

  override onInitUI() {
    const { viewHead, labName, imgAdd, lblAdd, btnSee, list } = this.view;
    const { nickname, playerPersonality, friend, guildId, playerId, serverId } = this.getArgs<'InviteDialog'>();
    viewHead.setData(playerPersonality);
    labName.text = nickname;
    imgAdd.visible = lblAdd.visible = friend || isMate(guildId);
    // Friendship comes first: a friend for whom `isMate` is also true gets picture 202, not 203.
    // If neither applies, the picture is hidden.
    imgAdd.skin = `ui/common/gg_${friend ? 202 : 203}.png`;
    lblAdd.text = bonusText(friend);
    btnSee.on(NodeEvent.Tap, this, () => FriendUtil.showPlayerDetail(playerId, serverId));
    list.itemRender = InviteItem;
    list.renderHandler = (cell: InviteItem) => cell.update(playerId);
    this.showProducts();
  }

  private showProducts() {
    const { list } = this.view;
    list.array = InvestmentProxy.re.getTypeInvestmentInfoVOs1(eState.endOfProject);
    EmptyTip.checkTip(!list.length, '研成新品之后，才能邀请合作', list);
  }

  /**
   * The list therefore also follows changes that start elsewhere, for example when a partner
   * completes a sale and the product is gone.
   */
  protected override readonly reactions = onAny(
    [CmdCode.InvestmentCancelInvitation, CmdCode.InvestmentSendInvitation, CmdCode.InvestmentInfoBc],
    () => this.showProducts(),
  );
}
