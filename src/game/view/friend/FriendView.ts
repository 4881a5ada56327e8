/** Screen with the player's friends (好友): daily gifts, flowers, and the outfits of the selected friend. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { FriendListType } from '../../../core/defs/FriendListType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { hearChoices } from '../../../core/util/listBinding';
import { type Button, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdOtherPlayerDescVO } from '../../../gen/proto/friend_pb';
import { FriendViewUI } from '../../../gen/ui/ui/friend/FriendViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FriendDeed } from '../../../model/friend/deeds';
import type { FriendInfo } from '../../../model/friend/FriendInfo';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { friendCount } from './friendCount';
import { FriendItem } from './item/FriendItem';

/**
 * Shows the sorted friend list, keeps one friend selected and draws that friend's outfits. The
 * rows come from the friend proxy, and notifications redraw them; the outfits come from a separate
 * reply that each selection requests. A set of ticked ids switches the list between selecting and
 * deleting, and decides what a tap on a row does and which buttons are visible. Sending and
 * claiming gifts act on all friends at once.
 */
declare global {
  interface ScreenArgs {
    FriendView: readonly unknown[] | undefined;
  }
}

export class FriendView extends BaseMediator<FriendViewUI> {
  static override readonly NAME = 'FriendView';
  static override readonly fnId = eFnId.friend;
  override readonly layout = FriendViewUI;

  protected override _isEventSwitch = true;
  /**
   * The sorted list as of the last drawRows. Row indexes from the list view refer to this array,
   * so both are replaced together.
   */
  private friends: FriendInfo[] = [];
  /**
   * Player id of the friend whose outfits are shown, or 0 if there is none. Replies about other
   * ids are dropped.
   */
  private selectedId = 0;
  /** Ids of the friends who are ticked for deletion. Null unless the player is deleting friends. */
  private chosen: Set<number> | null = null;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid196, this.view.btnAdd);
  }

  override onInitUI() {
    const { view } = this;
    view.viewRes1.dataSource = eItem.DIAMONDS;
    view.viewRes2.dataSource = eItem.AFLOWER;
    view.viewRes3.dataSource = eItem.ATULIP;
    RPMgr.setNode(view.btnSendAll, FriendUtil.rpPathGift());
    RPMgr.setNode(view.btnGetAll, FriendUtil.rpPathRecived());
    RPMgr.setNode(view.btnAdd, RPPathMgr.p2(FriendUtil.rpPathInvite(), 'rp_1'));
    // Registers the screen as the owner of each listener, so methods such as sendAll can be passed
    // without binding them.
    const on = (button: Node, run: (event: PointerEvent) => unknown) => button.on(NodeEvent.Tap, this, run);
    opens(view.btnAdd, 'FriendAddView');
    opens(view.btnBlack, 'FriendBlackListView');
    on(view.btnSendAll, this.sendAll);
    on(view.btnGetAll, this.getAll);
    // An empty list can't enter deletion mode. Confirm and cancel are hidden without friends, so
    // the player would have no button to leave it.
    on(view.btnDelete, () => this.friends.length && this.choose(new Set()));
    on(view.btnCancel, () => this.choose(null));
    on(view.btnConfirm, this.part);
    // The list needs its renderer before refresh hands it rows. The refresh draws what the proxy
    // already holds, and the request then brings the current list.
    this.bindList();
    this.refresh();
    FriendProxy.re.requestFriendList(FriendListType.Friend);
  }

  protected override readonly reactions: Reactions = {
    [NotifyName.FRIEND_OPERATE]: () => this.refresh(),
    // Redraws only the rows: this event leaves the selection and the outfits on the stand alone.
    [NotifyName.FRIEND_INTERRACTION]: () => this.drawRows(),
    [CmdCode.OtherPlayerDesc]: ([card]) => this.showOutfits(card),
  };

  // ---- list of friends

  private bindList() {
    const { listFriend } = this.view;
    listFriend.itemRender = FriendItem;
    // Runs for each row on every redraw. The highlight of the selected friend is suppressed while
    // friends are being ticked, so the two marks never appear together.
    listFriend.renderHandler = (cell: FriendItem, index: number) => {
      const friend = this.friends[index];
      cell.setData(friend);
      cell.setChoice(!!this.chosen, !!this.chosen?.has(friend.playerId));
      cell.select(!this.chosen && friend.playerId === this.selectedId);
    };
    hearChoices(listFriend, (index) => this.onRow(this.friends[index]));
  }

  private refresh() {
    // Must come first, because it reloads the friends that the next check searches.
    this.drawRows();
    // Keeps the selected friend when the list changes, unless that friend has left it.
    if (!this.friends.some(({ playerId }) => playerId === this.selectedId)) this.selectFirst();
  }

  private selectFirst() {
    const [first] = this.friends;
    const { view } = this;
    // Clears the old outfits and title at once. Otherwise they would stay until the next reply, or
    // for good if the list is now empty.
    view.stand.clear();
    view.title.setTitle(0, 0);
    this.selectedId = 0;
    if (first) this.select(first);
  }

  private drawRows() {
    const { view, chosen } = this;
    this.friends = FriendProxy.re.getSortFriendList();
    // Deselects players who are no longer friends: they can't be deleted again.
    for (const id of chosen ?? []) if (!FriendProxy.re.getFriendInfo(id)) chosen?.delete(id);
    const hasFriends = this.friends.length > 0;
    view.listFriend.array = this.friends;
    EmptyTip.checkTip(!hasFriends, Lang.languageFriend.friendNoFriend, view.listFriend);
    // The buttons form two groups that exclude each other: gifts and delete in normal mode,
    // confirm and cancel in deletion mode. Without friends both groups are hidden.
    view.btnSendAll.visible = view.btnGetAll.visible = hasFriends && !chosen;
    view.btnConfirm.visible = view.btnCancel.visible = hasFriends && !!chosen;
    view.btnDelete.visible = hasFriends && !chosen;
    view.lbCount.text = friendCount();
    lightUp(view.btnSendAll, this.canSend());
    lightUp(view.btnGetAll, this.canGet());
  }

  private onRow(friend: FriendInfo) {
    if (!this.chosen) return this.select(friend);
    // Toggles the tick. Set.delete returns false if the id wasn't in the set, and only then is it
    // added.
    if (!this.chosen.delete(friend.playerId)) this.chosen.add(friend.playerId);
    this.drawRows();
  }

  /**
   * Stores the id before the redraw and the request, since the renderer and the reply check both
   * compare with it. The highlight moves at once; the outfits follow with the reply.
   */
  private select({ playerId, serverId }: FriendInfo) {
    this.selectedId = playerId;
    this.view.listFriend.refresh();
    FriendProxy.re.sendOtherPlayerDesc(playerId, serverId);
  }

  /** Shows the outfits of the selected friend. Ignores data of other players, which other screens request. */
  private showOutfits(card?: CmdOtherPlayerDescVO) {
    // Also drops late replies: if the player taps one friend and then another, the card of the
    // first no longer matches.
    if (!card || card.playerId !== this.selectedId) return;
    const { stand, title } = this.view;
    stand.setOutfits(card.customizeInfo, card.favoriteIndex);
    const titleId = PlayerProxy.re.getPersonalityId(card.playerPersonality, CmdPlayerPersonalityType.designation);
    title.setTitle(titleId, card.playerId);
  }

  // ---- daily gifts

  private canSend() {
    return this.friends.some(({ canSendGift }) => canSendGift);
  }

  private canGet() {
    return this.friends.some(({ canRewardGift }) => canRewardGift);
  }

  private sendAll() {
    // The button is only gray and still takes taps, so the check is repeated here to give a
    // message and save a pointless request.
    if (!this.canSend()) return UIHelper.showTips(Lang.w82);
    FriendProxy.re.requestFriendSendGift();
  }

  private getAll() {
    if (!this.canGet()) return UIHelper.showTips(Lang.w81);
    FriendProxy.re.requestFriendRewardGift();
  }

  // ---- deleting friends

  private choose(chosen: Set<number> | null) {
    this.chosen = chosen;
    this.drawRows();
  }

  private async part() {
    // Collects the ticked friends before the next line discards the ticks.
    const parted = this.friends.filter(({ playerId }) => this.chosen?.has(playerId));
    this.choose(null);
    if (!parted.length) return;
    const players = parted.map((friend) => friend.getCmdPlayerServerVO);
    await FriendProxy.re.requestFriendOpera(FriendDeed.Delete, players);
    // The screen may have been closed during the request. If the first friend is already selected,
    // nothing is cleared or requested again.
    if (!this._isClose && this.selectedId !== this.friends[0]?.playerId) this.selectFirst();
  }
}

/** Grays out a button if its action isn't possible. The button still reacts to taps, so that a message can say why. */
function lightUp(button: Button, canDo: boolean) {
  button.gray = !canDo;
}
