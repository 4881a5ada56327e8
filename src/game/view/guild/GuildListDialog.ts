/** Dialog where players without a guild find one: in a list, by name or id, or at random. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { GuildListDialogUI } from '../../../gen/ui/ui/guild/GuildListDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildListVO } from '../../../model/guild/GuildListVO';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildListItem } from './item/GuildListItem';

/**
 * Asks the server for the guild list and draws it in growing pages. The reply lands in
 * `GuildProxy`. The reaction then copies it into the dialog's own `GuildListVO`, and the rows are
 * drawn from there. Sending or withdrawing an application runs the same path, so the list is drawn
 * again. Messages which show that the player belongs to a guild close the dialog.
 */
const { GuildCreate, GuildInfo, GuildMemberTypeBc, GuildInfoList, GuildApply, GuildCancelApply } = CmdCode;
const FIRST_PAGE = 10;

export class GuildListDialog extends BaseMediator<GuildListDialogUI> {
  static override readonly NAME = 'GuildListDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildListDialogUI;

  private readonly guilds = new GuildListVO();
  /**
   * Number of rows asked for, not a page number. It keeps its value when new data arrives, so a
   * player who has scrolled far doesn't fall back to ten rows after applying.
   */
  private pageSize = FIRST_PAGE;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid186, this.view.btnRandomApplyGuild);
  }

  override onInitUI() {
    const { btnSearch, btnRandomApplyGuild, btnCreateGuild, imgCheck, listGuild } = this.view;
    btnSearch.on(NodeEvent.Tap, this, this.search);
    // A tap does nothing until the list has arrived.
    btnRandomApplyGuild.on(NodeEvent.Tap, this, () => this.isLoaded && this.guilds.randomJoinGuild());
    btnCreateGuild.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      // Binds the tapped node to the dialog's name first, so that the binding exists before
      // `createGuild` runs.
      BeMgr.it.bindView('GuildCreateDialog', BeTransVO.create(target));
      this.guilds.createGuild();
    });
    // Passes the new state of the check box with the current page size, so the filtered list is as
    // long as the one it replaces.
    imgCheck.on(NodeEvent.Change, this, () =>
      this.show(this.guilds.getNotNeedCheckGuildListInfo(imgCheck.selected, this.pageSize)),
    );
    listGuild.on(NodeEvent.ReachEnd, this, this.showMore);
    GuildProxy.re.sendGuildInfoListReqMsg();
  }

  protected override readonly reactions: Reactions = {
    // Closes the dialog, because the player has a guild now.
    ...onAny([GuildCreate, GuildInfo, GuildMemberTypeBc], () => this.destroy()),
    ...onAny([GuildInfoList, GuildApply, GuildCancelApply], () => {
      // Must come before `showPage`, which reads its rows from `guilds` and not from the proxy.
      this.guilds.setData(GuildProxy.re.guildListInfoData);
      this.showPage();
    }),
  };

  override onClose() {
    this.guilds.clear();
  }

  private get isLoaded() {
    return !!GuildProxy.re.guildListInfoData;
  }

  private showPage() {
    this.show(this.guilds.getGuildListInfoOfPage(this.pageSize));
  }

  private show(rows: ReturnType<GuildListVO['getGuildListInfoOfPage']>) {
    GameUtil.setList(this.view.listGuild, rows, GuildListItem);
    // Checked on every draw, because a filter can empty a list that had rows before.
    EmptyTip.checkTip(!rows.length, Lang.p57, this.view.listGuild);
  }

  /** Doubles the number of listed guilds when the player reaches the end of the list. */
  private showMore() {
    // With 25 guilds the size goes 10, 20, 40. At 40 it exceeds the length, and reaching the end
    // again changes nothing.
    if (this.pageSize > this.guilds.getListLength()) return;
    this.pageSize *= 2;
    this.showPage();
  }

  private search() {
    const key = this.view.inputSearch.text.trim();
    // Text made of spaces is empty after trimming and gets the tip too. This test comes before the
    // one for loaded data, so the tip appears even while the list is still on its way.
    if (!key) return UIHelper.showTips(GuildConst.GUILD_NAME_TIP);
    if (!this.isLoaded) return;
    this.guilds.searchGuild(key);
  }
}
