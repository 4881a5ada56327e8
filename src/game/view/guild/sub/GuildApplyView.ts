/** Tab page where guild leaders accept or reject players who want to join. */
import { eGuildInfo } from '../../../../core/defs/eGuildInfo';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { GuildApplyViewUI } from '../../../../gen/ui/ui/guild/GuildApplyViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdApplyAction } from '../../../../runtime/net/protocol/enums';
import { GuildApplyItem } from '../item/GuildApplyItem';

/**
 * Shows the applications to join the guild, rejects them all at once, and switches automatic
 * approval. Opening the tab only sends a request; the rows are drawn when the reply reaches
 * reactions. The proxy holds the list and the setting, and the view reads both from there each
 * time.
 */
const { GuildApplyList, GuildApplyBc, GuildProcessApply, GuildChangeBaseInfo, GuildChangeBaseInfoBc } = CmdCode;

export class GuildApplyView extends BaseSubMediator<GuildApplyViewUI> {
  static override readonly NAME = 'GuildApplyView';
  override readonly layout = GuildApplyViewUI;

  override onInitUI() {
    const { imgCheck, btnRejectAll } = this.view;
    // The checkbox is filled here because the reactions refresh it only when the guild's data
    // changes.
    this.showCheck();
    imgCheck.on(NodeEvent.Tap, this, this.switchCheck);
    btnRejectAll.on(NodeEvent.Tap, this, () => {
      // With no applications there is nothing to reject, so no request is sent.
      if (!GuildProxy.re.applyListData.length) return;
      GuildProxy.re.sendGuildProcessApplyReqMsg(CmdApplyAction.REJECT_ALL);
    });
  }

  override byTabChanged() {
    this.ask();
  }

  private ask() {
    GuildProxy.re.sendGuildApplyListReqMsg();
  }

  /**
   * Maps server messages to the part of the page that they affect. An application broadcast leads
   * to a request only if the counts differ: 4 announced against 3 loaded reloads the list, 3
   * against 3 doesn't.
   */
  protected override readonly reactions: Reactions = {
    ...onAny([GuildChangeBaseInfo, GuildChangeBaseInfoBc], () => this.showCheck()),
    // Reloads the list if another player has applied, or another leader has accepted or rejected somebody.
    [GuildApplyBc]: () => GuildProxy.re.applyListCount !== GuildProxy.re.applyListData.length && this.ask(),
    ...onAny([GuildApplyList, GuildProcessApply], () => this.showRows()),
  };

  private showRows() {
    const { listApply, lbCount } = this.view;
    const { applyListData } = GuildProxy.re;
    lbCount.text = `申请人数：${applyListData.length}`;
    GameUtil.setList(listApply, applyListData, GuildApplyItem);
    EmptyTip.checkTip(!applyListData.length, '还没有人来敲门，发个招募公告吧', listApply);
  }

  private showCheck() {
    // Shows the setting as off while the guild's data is missing.
    this.view.imgCheck.selected = !!GuildProxy.re.guildInfoData?.baseInfo?.autoApply;
  }

  /** Switches the automatic approval of new members. If the request fails, the checkbox shows the old setting again. */
  private async switchCheck() {
    // The checkbox's state is sent as the new setting, so it has to have flipped before this
    // handler runs.
    const isOn = this.view.imgCheck.selected;
    // The reply may fail after the page has closed, so the view is checked before the checkbox is
    // touched.
    await GuildProxy.re
      .sendGuildChangeBaseInfoReqMsg(eGuildInfo.AutoApply, String(isOn))
      .catch(() => this.view && !this.view.destroyed && this.showCheck());
  }
}
