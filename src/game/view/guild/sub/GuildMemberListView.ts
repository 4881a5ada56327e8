/** Tab page with the members of the guild. Leaders can invite new members in the chat. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { Compare } from '../../../../core/util/Compare';
import { GameUtil } from '../../../../core/util/GameUtil';
import { HtmlTextUtil } from '../../../../core/util/HtmlTextUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { GuildMemberListViewUI } from '../../../../gen/ui/ui/guild/GuildMemberListViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildConst } from '../../../../model/guild/GuildConst';
import { GuildMainShowVO } from '../../../../model/guild/GuildMainShowVO';
import type { GuildMemberListItemShowVO } from '../../../../model/guild/GuildMemberListItemShowVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { GuildMemberListItem } from '../item/GuildMemberListItem';

/**
 * Lists the members by position, then online before offline, then by power, and runs the
 * recruitment. Opening the tab sends a request, and the replies lead to show, which stores the
 * guild model and draws the rows. The refusal getter decides both the look of the button and the
 * answer to a tap, so the two follow the same rules. Recruiting goes from recruit through a
 * confirmation to publish.
 */
const inOrder = Compare.start((row: GuildMemberListItemShowVO) => -row.powerLevel())
  .then((row) => (row.isOnLine() ? 0 : 1))
  .then((row) => -row.getPower())
  .end();

export class GuildMemberListView extends BaseSubMediator<GuildMemberListViewUI> {
  static override readonly NAME = 'GuildMemberListView';
  override readonly layout = GuildMemberListViewUI;

  /** Undefined until the list of members has loaded. */
  private guild: GuildMainShowVO | undefined;

  override onInitUI() {
    this.view.btnRecruit.on(NodeEvent.Tap, this, this.recruit);
  }

  override byTabChanged() {
    GuildProxy.re.sendGuildMemberListReqMsg();
  }

  protected override readonly reactions = onAny(
    [
      CmdCode.GuildMemberList,
      CmdCode.GuildChangeBaseInfo,
      CmdCode.GuildNominate,
      CmdCode.GuildKickMember,
      CmdCode.GuildMemberTypeBc,
      CmdCode.GuildRecruit,
      CmdCode.GuildExitBc,
    ],
    () => this.show(),
  );

  private show() {
    this.guild = GuildMainShowVO.current();
    // Of two members with equal positions, one who is online with power 100 comes before one who
    // is offline with power 900.
    const rows = GuildProxy.re.getMemberRows().sort(inOrder);
    GameUtil.setList(this.view.listMember, rows, GuildMemberListItem);
    // Reads the guild stored above, so it can't move before that line. The button only turns gray
    // and still takes taps, which lets recruit say why it refuses.
    this.view.btnRecruit.gray = !!this.refusal;
  }

  override onClose() {
    // The tab can close before the members have loaded, when there is no model to clear.
    this.guild?.clear();
  }

  /** Message that says why the player can't recruit members now. Empty if they can. */
  private get refusal() {
    // The order decides which message wins: a missing right comes before a full guild, and that
    // before used-up attempts. A guild that hasn't loaded also ends here.
    if (!this.guild?.isCanRecruitMember()) return GuildConst.GUILD_JURISDICTION_NOT_ENOUGH_TIP;
    if (this.guild.isMemberFull()) return Lang.z17;
    return this.guild.hasRecruitCount() ? '' : Lang.z18;
  }

  private recruit() {
    const { guild } = this;
    // Before the list has loaded, a tap does nothing. Otherwise refusal would report a missing
    // right that hasn't been checked yet.
    if (!guild) return;
    if (this.refusal) return UIHelper.showTips(this.refusal);
    const cost = GameUtil.getConstantRefValue('GUILD_RECRUIT_COST');
    // The dialog shows only the first item of the cost, so the constant has to contain at least
    // one.
    const [price] = ItemUtils.design2itemList(cost);
    const count = `${guild.getRecruitCount()}/${guild.getRecruitLimitCount()}`;
    UIHelper.showGameTipsDialog({
      title: Lang.z20,
      content: `${Lang.z21}${HtmlTextUtil.color(`(${count})`, guild.hasRecruitCount() ? '#00a11a' : '#b23a22')}`,
      from: NotifyName.COST_ITEM,
      ext: [Lang.z23, price.getItemIcon(), `*${MathUtil.brief(price.count)}`],
      // Hands on the same cost text that the dialog was built from, so the check in publish covers
      // the whole cost and not just the item shown.
      confirmCallback: () => this.publish(cost),
    });
  }

  private async publish(cost: string) {
    // Checked only after the confirmation, because the player's items can change while the dialog
    // is open.
    if (!ItemUtils.isCostEnough(cost)) return UIHelper.showTips(Lang.z19);
    // The message below waits for this request, so it doesn't appear if the request fails.
    await GuildProxy.re.sendGuildRecruit();
    UIHelper.showTips(Lang.z22);
  }
}
