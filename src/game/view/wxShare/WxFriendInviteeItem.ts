/** List entry for a friend who was invited by the player. A tap on an empty entry invites another friend. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { ColorConsts } from '../../../core/defs/Colors';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { CmdInviteeVO } from '../../../gen/proto/share_pb';
import { WxFriendInviteeItemUI } from '../../../gen/ui/ui/wxShare/WxFriendInviteeItemUI';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { nameWithServer } from './nameWithServer';

/**
 * Draws one list entry in two forms, for an invited friend or for a free place, and remembers
 * which one it shows. `setData` stores the friend or null, and `onTap` later uses that value to
 * open the friend's details or to call `invite`. `NativeFriendInviteeItem` reuses all of this and
 * replaces only the text and the action of the empty form.
 */
const NAME_COLOR = '#5a3a22';

export class WxFriendInviteeItem extends WxFriendInviteeItemUI {
  private invitee: CmdInviteeVO | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  setData(invitee: CmdInviteeVO | null) {
    this.invitee = invitee;
    this.imgBg.skin = PathUtil.getWxShare(invitee ? 'share_img_01' : 'share_img_02');
    this.imgPlus.visible = !invitee;
    // Visibility is set in both directions, so the entry can change from a friend to an empty
    // place and back.
    for (const part of [this.head, this.lbIdentity, this.lbLevel, this.lbVip]) part.visible = !!invitee;
    this.lbName.text = invitee ? nameWithServer(invitee) : this.emptyText;
    this.lbName.color = invitee ? NAME_COLOR : ColorConsts.RED;
    // The parts below keep their old values in an empty entry, which doesn't show because they are
    // hidden above.
    if (!invitee) return;
    this.head.setDataById(invitee.avatar, invitee.avatarFrame);
    this.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(invitee.identityRefId)?.name ?? '';
    this.lbLevel.text = `Lv.${invitee.level}`;
    this.lbVip.text = StringUtil.format(Lang.hx11, invitee.vipLevel);
  }

  protected get emptyText(): string {
    return Lang.c54;
  }

  /** Called when the player taps an empty entry. */
  protected invite() {
    WxShareProxy.re.doFriendShare();
  }

  private onTap({ target }: PointerEvent) {
    // Goes through the method `invite`, so that a subclass can put its own action here.
    if (!this.invitee) return this.invite();
    FriendUtil.showPlayerDetail(this.invitee.playerId, this.invitee.serverId, target);
  }
}
