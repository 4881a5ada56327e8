/** Tab page where guild members apply to host the week's feast. */
import { eFnId } from '../../../../core/defs/eFnId';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import type { GuildFeastEnrollUI } from '../../../../gen/ui/ui/guildFeast/GuildFeastEnrollUI';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdGuildFeastStatus } from '../../../../runtime/net/protocol/enums';
import { dressButton } from '../../common/dressButton';
import { GuildFeastApplicantItem } from '../item/GuildFeastApplicantItem';

/**
 * Lists the members who have applied, and lets the player join them. The getter `state` gives the
 * first reason against applying; the label, the button's style and the tap all depend on it, so
 * they follow the same conditions. The page is redrawn when the message about an application
 * arrives.
 */
export class GuildFeastEnrollScript extends SMediator<GuildFeastEnrollUI> {
  static override readonly NAME = 'GuildFeastEnrollScript';

  override onRegister() {
    this.view.btnApply.on(NodeEvent.Tap, this, this.apply);
  }

  protected override readonly reactions: Reactions = { [CmdCode.GuildFeastApply]: () => this.flush() };

  private get isOpen() {
    return GuildFeastProxy.re.getGuildFeastVO()?.status === CmdGuildFeastStatus.Guild_Feast_Apply;
  }

  /**
   * The applicants are the same entries that later stand for the vote, so the player's id is
   * looked up there. Without a feast the player counts as not having applied.
   */
  private get hasApplied() {
    const { playerId } = GlobalData.player;
    return !!GuildFeastProxy.re
      .getGuildFeastVO()
      ?.getVoteInfos()
      .some((candidate) => candidate.playerId === playerId);
  }

  override flush() {
    const { listApplicant, lbState, btnApply } = this.view;
    const applicants = GuildFeastProxy.re.getGuildFeastVO()?.getVoteInfos() ?? [];
    GameUtil.setList(listApplicant, applicants, GuildFeastApplicantItem);
    EmptyTip.checkTip(!applicants.length, '还没有人报名，不妨头一个', listApplicant);
    lbState.text = this.state;
    // An empty text means that nothing prevents an application, so the label decides the button's
    // style.
    dressButton(btnApply, lbState.text ? 'off' : 'main');
  }

  /** Reason why the player can't apply to host the feast; empty if they can. */
  private get state() {
    // The order decides which reason shows: a player who applied earlier reads that enrolment is
    // over once the phase has changed.
    if (!this.isOpen) return '本周的报名已经结束';
    if (this.hasApplied) return '您已报名，静候众人推选';
    return OpenMgr.checkOpenId(eFnId.manor) ? '' : '有了自己的家园，才能做东';
  }

  private apply() {
    // The manor is checked here only if it is the last condition left. After enrolment has ended,
    // or after an earlier application, the tap goes on to the next line and stops there.
    if (this.isOpen && !this.hasApplied && !OpenMgr.checkTipsOpen(eFnId.manor)) return;
    if (this.state) return;
    GuildFeastProxy.re.sendGuildFeastApply();
  }
}
