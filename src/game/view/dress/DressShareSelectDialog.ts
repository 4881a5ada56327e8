/** Dialog where the player shares their outfit with everybody, with their guild, or with a friend. */
import { eFnId } from '../../../core/defs/eFnId';
import { FriendListType } from '../../../core/defs/FriendListType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { DressShareSelectDialogUI } from '../../../gen/ui/ui/dress/DressShareSelectDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel } from '../../../runtime/net/protocol/enums';
import { DressShareFriendItem } from './item/DressShareFriendItem';
import { showWait } from './item/shareCountdown';

/**
 * Offers the world channel, the guild channel and a list of friends as targets for sharing an
 * outfit. The outfit itself isn't passed to this dialog: the requests go to `DressProxy`, where
 * `DressShareView` stores it before opening the dialog. Waiting times are shown on opening and
 * again after each `ClothingShare` message, and the friend list is redrawn on `FRIEND_OPERATE`.
 */
export class DressShareSelectDialog extends BaseMediator<DressShareSelectDialogUI> {
  static override readonly NAME = 'DressShareSelectDialog';
  override readonly layout = DressShareSelectDialogUI;

  override onInitUI() {
    const { btnWorld, btnGuild } = this.view;
    // Grey is only the look here. The handlers are attached in any case and check the condition
    // again, so that a tap can explain why sharing isn't possible.
    btnWorld.gray = !OpenMgr.checkOpenId(eFnId.chat);
    // Has to be set before `showWaits`, which reads the grey state of this button.
    btnGuild.gray = !this.hasGuild;
    btnWorld.on(NodeEvent.Tap, this, this.onWorld);
    btnGuild.on(NodeEvent.Tap, this, this.onGuild);
    // Shows the friends known so far before asking for the list, so the dialog isn't blank in the
    // meantime.
    this.showFriends();
    this.showWaits();
    FriendProxy.re.requestFriendList(FriendListType.Friend);
  }

  private showFriends() {
    const { listFriend } = this.view;
    const friends = FriendProxy.re.getSortFriendList();
    GameUtil.setList(listFriend, friends, DressShareFriendItem);
    EmptyTip.checkTip(!friends.length, '还没有好友', listFriend);
  }

  private get hasGuild() {
    // A guild ID of 0 means that the player has no guild.
    return GlobalData.player.guildId > 0;
  }

  private onWorld() {
    // Unlike `checkOpenId` above, this check is the one used for a tap, and the request is sent
    // only if it succeeds.
    if (!OpenMgr.checkTipsOpen(eFnId.chat)) return;
    DressProxy.re.requestClothingShare(ChatChannel.World);
  }

  private onGuild() {
    if (!this.hasGuild) {
      UIHelper.showTips(Lang.p1006);
      return;
    }
    DressProxy.re.requestClothingShare(ChatChannel.Guild);
  }

  // ---- waiting time before the outfit can be shared again

  private showWaits() {
    const { btnWorld, boxTime1, lblTime1, btnGuild, boxTime2, lblTime2, listFriend } = this.view;
    showWait(btnWorld, boxTime1, lblTime1);
    // Players without a guild see a grey button instead of the waiting time.
    if (!btnGuild.gray) showWait(btnGuild, boxTime2, lblTime2);
    // The rows are drawn again together with the two buttons, so that they are up to date after a
    // share as well.
    listFriend.refresh();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.ClothingShare]: () => this.showWaits(),
    [NotifyName.FRIEND_OPERATE]: () => this.showFriends(),
  };
}
