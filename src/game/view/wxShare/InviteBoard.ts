/**
 * Panel that lists the friends invited by the player, and the rewards for their progress. Both invitation screens use
 * it.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, timer } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { InviteBoardUI } from '../../../gen/ui/ui/wxShare/InviteBoardUI';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';
import { CmdShareType } from '../../../runtime/net/protocol/enums';
import { NativeFriendInviteeItem } from './NativeFriendInviteeItem';
import { WxFriendInviteeItem } from './WxFriendInviteeItem';
import { WxFriendTaskItem } from './WxFriendTaskItem';

const PLACES = 4;
/**
 * If the list is at most this many layout pixels away from its start or end, the arrow button in that direction is
 * hidden.
 */
const NEAR = 2;

export class InviteBoard extends InviteBoardUI {
  /** True if players invite friends with a code. A tap on an empty list entry then copies the code. */
  usesCode = false;

  constructor() {
    super();
    const { tab, btnLeft, btnRight, listInvitee } = this;
    tab.labels = [Lang.c52, Lang.p541, Lang.c53].join(',');
    tab.selectedIndex = 0;
    tab.selectHandler = () => this.showTasks();
    btnLeft.on(NodeEvent.Tap, this, () => this.scroll(-1));
    btnRight.on(NodeEvent.Tap, this, () => this.scroll(1));
    listInvitee.scrollBar.changeHandler = () => this.showArrows();
  }

  onUpdateUI() {
    const { it } = WxShareMgr;
    const limit = it.getShareConfigRef(CmdShareType.FriendShare)?.shareCount ?? 0;
    this.lbInvited.text = it.invitees.size + Lang.c51;
    this.lbToday.text = `${it.dailyInviteCount}/${limit}`;
    this.showInvitees();
    this.tab.items.forEach((button, index) => {
      RPMgr.setIcon(it.getHasReward(index + 1), button);
    });
    this.showTasks();
  }

  // ---- invited friends

  private showInvitees() {
    const { it } = WxShareMgr;
    const invitees = [...it.invitees.values()];
    // Adds empty entries, which players tap to invite somebody. There is always at least one.
    const free = Math.max(PLACES - invitees.length, 0) + 1;
    const { listInvitee } = this;
    listInvitee.itemRender = this.usesCode ? NativeFriendInviteeItem : WxFriendInviteeItem;
    listInvitee.renderHandler = (cell: WxFriendInviteeItem, index: number) => {
      if (cell instanceof NativeFriendInviteeItem) cell.code = it.InvitationCode;
      cell.setData(listInvitee.array[index]);
    };
    listInvitee.array = [...invitees, ...Array(free).fill(null)];
    timer.callLater(this, this.showArrows);
  }

  private scroll(by: number) {
    const { listInvitee } = this;
    listInvitee.tweenTo(listInvitee.startIndex + by);
  }

  private showArrows() {
    const { value, max } = this.listInvitee.scrollBar;
    this.btnLeft.visible = value > NEAR;
    this.btnRight.visible = value < max - NEAR;
  }

  // ---- tasks

  private showTasks() {
    GameUtil.setList(this.listTask, WxShareMgr.it.getTaskRefs(this.tab.selectedIndex + 1), WxFriendTaskItem);
  }
}
