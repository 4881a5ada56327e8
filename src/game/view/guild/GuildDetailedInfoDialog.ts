/** Dialog with details of any guild and its president. Players without a guild can apply here. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import { presence } from '../../../core/util/presence';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdGuildDetailedInfoRspMsg, CmdGuildPlayerInfo } from '../../../gen/proto/guild_pb';
import { GuildDetailedInfoDialogUI } from '../../../gen/ui/ui/guild/GuildDetailedInfoDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { badgeSkin } from '../../../model/guild/badgeSkin';
import { GuildLevelRefMgr } from '../../../model/guild/config/GuildLevelRefMgr';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';

declare global {
  interface ScreenArgs {
    /**
     * The power is handed over by the screen that opens the dialog and shown as it is. Without
     * canJoin, the dialog is only for viewing. The serverId is optional and falls back to 0 in
     * onInitUI.
     */
    GuildDetailedInfoDialog: readonly [guildId: number, power: number, canJoin?: boolean, serverId?: number];
  }
}

/**
 * Opens nearly empty, requests the details, and fills itself in show when the matching reply
 * arrives. That reply is kept in detail, which memberLimit and the tap handlers read later, so
 * they have to cope with it being undefined.
 */
export class GuildDetailedInfoDialog extends BaseMediator<GuildDetailedInfoDialogUI> {
  static override readonly NAME = 'GuildDetailedInfoDialog';
  override readonly layout = GuildDetailedInfoDialogUI;

  private detail: CmdGuildDetailedInfoRspMsg | undefined;

  /**
   * Gives the untyped arguments their tuple type. The other methods read them by position: 0 is
   * the guild id, 1 the power, 2 whether the player can apply.
   */
  private get opened(): ScreenArgs['GuildDetailedInfoDialog'] {
    return this._args;
  }

  override onInitUI() {
    const { btnJoin, btnChat, box } = this.view;
    const [guildId, , , serverId = 0] = this.opened;
    // These stay hidden until the reply says what applies: show reveals the join button, and
    // showPresident the chat button and the president's box.
    btnJoin.visible = btnChat.visible = box.visible = false;
    btnJoin.on(NodeEvent.Tap, this, this.join);
    btnChat.on(NodeEvent.Tap, this, this.chat);
    // Reads detail at the time of the tap, not when the handler is registered, because the reply
    // isn't there yet at this point.
    box.on(NodeEvent.Tap, this, ({ target }: PointerEvent) =>
      FriendUtil.showPlayerDetailView(this.detail?.president?.playerId ?? 0, target),
    );
    GuildProxy.re.sendGuildDetailedInfo(guildId, serverId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.GuildDetailedInfo]: (detail) => {
      // A reply about another guild, for example from an earlier request, must not overwrite this
      // dialog.
      if (detail.guildId === this.opened[0]) this.show(detail);
    },
    // The player has joined a guild, so they don't need to apply any more.
    [CmdCode.GuildInfo]: () => {
      if (this.opened[2]) this.destroy();
    },
  };

  /**
   * Depends on detail, so it is 0 until that is set. It is also 0 for a level without a config
   * entry, and join then counts the guild as full.
   */
  private get memberLimit() {
    return GuildLevelRefMgr.it.getGuildLevelRefById(this.detail?.info?.level ?? 0)?.memberLimit ?? 0;
  }

  private show(detail: CmdGuildDetailedInfoRspMsg) {
    // Has to come before the labels are filled, because memberLimit reads the level from this
    // field.
    this.detail = detail;
    const { view } = this;
    const { info, guildId, president, appliedGuildIds } = detail;
    // Without the basic info nothing is filled in, and the buttons keep the hidden state from
    // onInitUI.
    if (!info) return;
    view.imgBadge.skin = badgeSkin(info.badgeRefId);
    view.lbName.text = info.name;
    view.lbLevel.text = `Lv.${info.level}`;
    view.lbId.text = String(guildId);
    view.lbCount.text = `${info.memberCount}/${this.memberLimit}`;
    view.lbPower.text = MathUtil.brief(this.opened[1]);
    view.lbType.text = info.autoApply ? Lang.y18 : Lang.p54;
    view.lbDeclaration.text = info.declaration;
    if (president) this.showPresident(president);
    view.btnJoin.visible = !!this.opened[2];
    this.setApplied(appliedGuildIds.includes(guildId));
    // The chat button sits at 80 next to a visible join button and is centred if it stands alone.
    // In a view 600 wide, a button of 200 gets x = 200. The visibility of the join button must
    // therefore be set first.
    view.btnChat.x = view.btnJoin.visible ? 80 : (view.width - view.btnChat.width) / 2;
  }

  /**
   * Called only if the guild has a president in the reply. Otherwise the box and the chat button
   * remain hidden, which also keeps their tap handlers out of reach.
   */
  private showPresident(president: CmdGuildPlayerInfo) {
    const { view } = this;
    view.box.visible = view.btnChat.visible = true;
    view.head.setData(president.playerPersonality);
    view.head.setVip(president.vipLevel, president.playerId);
    view.lbPresident.text = president.nickname;
    view.lbPresidentLv.text = `Lv.${president.level}`;
    view.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(president.identityRefId)?.name ?? '';
    view.lbPresidentPower.text = MathUtil.brief(longToNumber(president.power));
    Object.assign(view.lbOnline, presence(president.online, longToNumber(president.offlineTime)));
  }

  private setApplied(isApplied: boolean) {
    const { btnJoin } = this.view;
    btnJoin.disabled = btnJoin.gray = isApplied;
    btnJoin.label = isApplied ? Lang.y20 : Lang.y19;
  }

  /**
   * A full guild ends the method without a message, while a waiting time is explained in a tip. If
   * nextCanApplyTime is 90 units ahead of the server time, wait is 90 and leftTime formats it. A
   * time that has passed gives 0 or less, and the application goes out.
   */
  private async join() {
    const { info, guildId } = this.detail ?? {};
    if (!info || !guildId || info.memberCount >= this.memberLimit) return;
    const wait = longToNumber(info.nextCanApplyTime) - TimerUtils.serverTime;
    if (wait > 0) return UIHelper.showTips(StringUtil.format(GuildConst.GUILD_APPLY_CD_TIP, TimerUtils.leftTime(wait)));
    // If the request fails, the button stays enabled and the player can try again.
    await GuildProxy.re.sendGuildApplyReqMsg(guildId).then(
      () => !this._isClose && this.setApplied(true),
      () => {},
    );
  }

  private chat({ target }: PointerEvent) {
    const { president } = this.detail ?? {};
    // Each guard covers a different case: no president is known, or private chat isn't open to the
    // player yet.
    if (!president || !OpenMgr.checkTipsOpen(eFnId.privateChat)) return;
    BeMgr.it.bindView('ChatDialogView', BeTransVO.create(target));
    FriendUtil.chatSomeone1(president, president.playerId);
  }
}
