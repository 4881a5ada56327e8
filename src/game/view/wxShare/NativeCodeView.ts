/** Panel where new players enter a friend's invitation code for a reward. After that, it shows this friend. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { CmdInviterVO } from '../../../gen/proto/share_pb';
import { NativeCodeViewUI } from '../../../gen/ui/ui/wxShare/NativeCodeViewUI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { NativeRewardItem } from './NativeRewardItem';
import { nameWithServer } from './nameWithServer';

/**
 * Switches between two boxes of the layout, depending on whether `WxShareMgr` holds an inviter:
 * one for entering a code, one with the inviter's details. The panel keeps no copy of the inviter,
 * so the tap handlers read it again from `WxShareMgr`. Sending a code changes nothing here by
 * itself. The new state appears when `NativeFriendInviteView` calls `onUpdateUI`, on opening and
 * after share messages.
 */
const A_ROW = 4;
const CELL_WIDTH = 140;

export class NativeCodeView extends NativeCodeViewUI {
  constructor() {
    super();
    this.btnBind.on(NodeEvent.Tap, this, this.bind);
    this.btnChat.on(NodeEvent.Tap, this, this.chat);
    this.head.on(NodeEvent.Tap, this, this.openCard);
    this.lbHint.text = Lang.zz1;
    this.lbBound.text = Lang.zz2;
    // Set once, while the panel is built, because the level comes from a constant and not from the
    // player's state.
    this.lbLimit.text = StringUtil.format(Lang.p37, this.mostLevel);
  }

  onUpdateUI() {
    const { inviter } = WxShareMgr.it;
    const rewards = ItemUtils.design2itemList(GameUtil.getConstantRefValue('nativeInviteReward'));
    // The rewards are set again on each update because `NativeRewardItem` reads the inviter in
    // `setData` to show or hide its `imgGot` mark.
    GameUtil.setList(this.listReward, rewards, NativeRewardItem);
    GameUtil.setListItemMiddle(this.listReward, rewards.length, A_ROW, CELL_WIDTH);
    this.boxUnbound.visible = !inviter;
    this.boxBound.visible = !!inviter;
    if (inviter) this.showInviter(inviter);
  }

  private get mostLevel() {
    return GameUtil.getConstantRefNumber('nativeInviteLv');
  }

  private showInviter(inviter: CmdInviterVO) {
    const { avatar, avatarFrame, playerId, vipLevel, level, identityRefId, makeMoneySpeed, selfServer } = inviter;
    // An identity id without a table row leaves the name empty, so only the label and the colon
    // remain.
    const identity = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
    this.head.setDataById(avatar, avatarFrame);
    this.head.setVip(vipLevel, playerId);
    this.lbInviter.text = nameWithServer(inviter);
    this.lbLevel.text = `Lv.${level}`;
    this.lbIdentity.text = `${Lang.p397}: ${identity}`;
    this.lbSpeed.text = `${Lang.p541}: ${MathUtil.brief(makeMoneySpeed)}`;
    // Chat is offered only if the inviter is on the player's own server. `chat` checks the same
    // flag again before it opens anything.
    this.btnChat.visible = selfServer;
  }

  // ---- invitation code, chat and player card

  private bind() {
    const { mostLevel } = this;
    // The limit itself is already too high: with a limit of 15, a player at level 14 can go on,
    // and one at level 15 gets the tip. This comes before the code is read, so it applies to an
    // empty input too.
    if (GlobalData.player.level >= mostLevel) return UIHelper.showTips(StringUtil.format(Lang.zz4, mostLevel));
    // Trimming makes an input of nothing but spaces count as empty, so no request is sent for it.
    const code = this.input.text.trim();
    if (!code) return UIHelper.showTips(Lang.zz3);
    WxShareProxy.re.sendCode(code);
  }

  private chat({ target }: PointerEvent) {
    const { inviter } = WxShareMgr.it;
    if (!OpenMgr.checkTipsOpen(eFnId.privateChat) || !inviter?.selfServer) return;
    const friend = FriendProxy.re.getFriendInfo(inviter.playerId);
    // Being invited by someone doesn't make them a friend. Without an entry in the friend list
    // there is nothing to pass to `chatSomeone`, so the player gets a tip instead.
    if (!friend) return UIHelper.showTips(Lang.y7);
    BeMgr.it.bindView('ChatDialogView', BeTransVO.create(target));
    FriendUtil.chatSomeone(friend, friend.playerId);
  }

  private openCard({ target }: PointerEvent) {
    const { inviter } = WxShareMgr.it;
    if (!inviter) return;
    FriendUtil.showPlayerDetail(inviter.playerId, inviter.serverId, target);
  }
}
