/** Tab page with the guild's data and recent events. Leaders change its name, emblem and texts here. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { HtmlTextUtil } from '../../../../core/util/HtmlTextUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { GuildInfoViewUI } from '../../../../gen/ui/ui/guild/GuildInfoViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import type { PlainScreen } from '../../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildLevelRefMgr } from '../../../../model/guild/config/GuildLevelRefMgr';
import { GuildConst } from '../../../../model/guild/GuildConst';
import { GuildHelper } from '../../../../model/guild/GuildHelper';
import { GuildMainShowVO } from '../../../../model/guild/GuildMainShowVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { GuildLogItem } from '../item/GuildLogItem';

/**
 * Shows the guild's data, progress and events, and opens the dialogs that change them. Opening the
 * tab draws everything, and server messages later redraw either the guild or the events. showGuild
 * replaces the shared guild model before the other methods read it. The tap handlers use the same
 * field, so they check the player's rights against the latest model.
 */
const { GuildChangeBaseInfo, GuildChangeBaseInfoBc, GuildLogInfoBc, GuildLogInfoList, GuildMemberTypeBc } = CmdCode;
/**
 * Space between the end of the guild's name and the button next to it.
 */
const GAP = 14;

export class GuildInfoView extends BaseSubMediator<GuildInfoViewUI> {
  static override readonly NAME = 'GuildInfoView';
  override readonly layout = GuildInfoViewUI;

  /**
   * Starts with an instance of its own so that the tap handlers and onClose have a model even
   * before showGuild has run.
   */
  private guild = new GuildMainShowVO();
  /**
   * Takes the largest refId in the level table as the highest level, so the table needn't be
   * sorted: ids 1, 10 and 2 give 10.
   */
  private readonly highest = Math.max(...GuildLevelRefMgr.it.getAllRefs().map(({ refId }) => refId));

  override onInitUI() {
    const { view } = this;
    // Opens a dialog on a tap if the player has the right to it. The right is passed as a function
    // because it can change while the page is open and has to be checked at each tap.
    const opens = (node: Node, isAllowed: () => boolean, screen: PlainScreen) =>
      node.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
        if (!isAllowed()) return UIHelper.showTips(GuildConst.GUILD_JURISDICTION_NOT_ENOUGH_TIP);
        ViewMgr.it.pushFrom(target, screen);
      });
    opens(view.boxBadge, () => this.guild.isCanChangeBadge(), 'GuildBadgeDialog');
    opens(view.btnName, () => this.guild.isCanChangeGuildName(), 'GuildChangeNameDialog');
    opens(view.btnDeclaration, () => this.guild.isCanChangeDeclaration(), 'GuildChangeDeclarationDialog');
    opens(view.btnAnnouncement, () => this.guild.isCanChangeAnnouncement(), 'GuildChangeAnnouncementDialog');
    view.btnTransfer.on(NodeEvent.Tap, this, () => GuildHelper.openGuildChairmanTransferListDialog());
    // Both buttons run the same exitGuild on the model. Which of them is visible depends on
    // whether the player is the chairman.
    for (const button of [view.btnDissolve, view.btnExit])
      button.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
        BeMgr.it.bindView('CommonTimerAlertDialog', BeTransVO.create(target));
        this.guild.exitGuild();
      });
  }

  /**
   * A change of a member's position redraws the guild too, because showGuild ends with the buttons
   * that depend on the player's rights.
   */
  protected override readonly reactions: Reactions = {
    ...onAny([GuildChangeBaseInfo, GuildChangeBaseInfoBc, GuildMemberTypeBc], () => this.showGuild()),
    ...onAny([GuildLogInfoBc, GuildLogInfoList], () => this.showLogs()),
  };

  override byTabChanged() {
    this.showGuild();
    this.showLogs();
  }

  override onClose() {
    // Clears the model that is current at this point, which is the one from the last showGuild.
    this.guild.clear();
  }

  private showGuild() {
    // Has to come first: showProgress and showRights read this field and not a parameter.
    this.guild = GuildMainShowVO.current();
    const { view, guild } = this;
    view.imgBadge.skin = guild.getBadgeSkin();
    view.lbName.text = guild.getName();
    const level = HtmlTextUtil.color(guild.getLevel(), '#00a11a');
    ToolHtmlText.setHtml(view.lbLv, `${level}/${this.highest}`);
    view.lbId.text = String(guild.getID());
    view.lbDeclaration.text = guild.getDeclaration();
    view.lbAnnouncement.text = guild.getAnnouncement();
    view.lbCount.text = `${guild.getMemberCount()}/${guild.getMemberLimitCount()}`;
    view.lbPower.text = MathUtil.brief(guild.getPower());
    this.showProgress();
    this.showRights();
  }

  private showProgress() {
    const { proExp, lbExp } = this.view;
    const [current, next] = [this.guild.getCurExp(), this.guild.getExpLimit()];
    lbExp.text = next ? `${current}/${next}` : '';
    // 150 of 200 fills the bar to 0.75, and 250 of 200 is capped at 1. Without a next limit the
    // bar is full and the text empty, which also avoids a division by zero.
    proExp.value = next ? Math.min(1, current / next) : 1;
  }

  private showRights() {
    const { view, guild } = this;
    const isLeader = guild.getOpenFunction();
    view.lbBadgeTip.visible = view.btnName.visible = isLeader;
    view.btnDeclaration.visible = view.btnAnnouncement.visible = isLeader;
    // Places the button after the name, so the name's text has to be set before. With x 100 and a
    // text width of 80 the button goes to 194.
    view.btnName.x = view.lbName.x + view.lbName.textWidth + GAP;
    view.btnTransfer.visible = view.btnDissolve.visible = guild.isGuidChairman();
    // The chairman sees the buttons to transfer and dissolve instead of this one, so the two ways
    // out never appear together.
    view.btnExit.visible = !guild.isGuidChairman();
  }

  private showLogs() {
    const logs = GuildProxy.re.getLogList();
    // Draws the whole list again from the proxy, so a single new event needs no handling of its
    // own.
    GameUtil.setList(this.view.listLog, logs, GuildLogItem);
    EmptyTip.checkTip(!logs.length, '会中的大小事都会记在这里', this.view.listLog);
  }
}
