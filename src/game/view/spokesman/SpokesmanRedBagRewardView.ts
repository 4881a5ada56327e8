/**
 * Dialog with the items from a red packet, a gift of the spokesman (代言人) to other players, and a button to say thanks.
 */
import { NodeEvent } from '../../../engine';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import type { CmdSpokesmanRedPacket } from '../../../gen/proto/spokesman_pb';
import { SpokesmanRedBagRewardViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanRedBagRewardViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { showGains } from '../../../model/item/showGains';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { SpokesmanRewardRefMgr } from '../../../model/spokesman/SpokesmanRewardRefMgr';
import { ChatChannel, ChatType } from '../../../runtime/net/protocol/enums';
import { listGoods } from '../item/item/listGoods';

/**
 * Declares the two arguments the dialog is opened with, the packet and its rewards, and shows
 * them. Name and player id come from the packet, but the giver's picture is looked up in the
 * spokesman history. The thanks button ends the dialog: it sends a chat message if the giver is a
 * friend, closes, and then presents the same rewards as gains.
 */
declare global {
  interface ScreenArgs {
    SpokesmanRedBagRewardView: readonly [packet: CmdSpokesmanRedPacket, rewards: CmdItemVO[]];
  }
}

export class SpokesmanRedBagRewardView extends BaseMediator<SpokesmanRedBagRewardViewUI> {
  static override readonly NAME = 'SpokesmanRedBagRewardView';
  override readonly layout = SpokesmanRedBagRewardViewUI;
  override readonly linesUp = true;

  override onInitUI() {
    const { view } = this;
    const [{ playerId, playerName }, goods] = this.getArgs<'SpokesmanRedBagRewardView'>();
    // Converted once, then used for both the list and the gains shown after closing.
    const rewards = ItemUtils.server2itemList(goods);
    // The giver may not be in the history, and then avatar and frame fall back to 0.
    const giver = SpokesmanProxy.re.historyVOs.get(playerId)?.playerInfo;
    view.lbName.text = playerName;
    view.head.setDataById(giver?.avatar ?? 0, giver?.avatarFrame ?? 0);
    // Level 1 is the title of the first rank, the one SpokesmanItem shows for place 1.
    view.title.setTitle(SpokesmanRewardRefMgr.it.getDesignationByLv(1), playerId);
    listGoods(view.list, rewards);
    // Listens for a single tap, so the thanks cannot be sent twice.
    view.btnThank.once(NodeEvent.Tap, this, () => {
      // Private messages can only be sent to friends.
      if (FriendProxy.re.getFriendInfo(playerId)) {
        const { desc } = SpokesmanProxy.re.infoVO;
        void ChatProxy.re.sendSendChat(ChatChannel.Private, ChatType.NormalMsg, desc, playerId);
      }
      // Runs for friends and others alike. The rewards live in this closure, so they are still at
      // hand after the dialog is destroyed.
      this.destroy();
      showGains(rewards);
    });
  }
}
