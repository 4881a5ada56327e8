/** Dialog with tab pages for the guild's data, its members, and players who want to join. */
import { eFnId } from '../../../core/defs/eFnId';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { GuildHallDialogUI } from '../../../gen/ui/ui/guild/GuildHallDialogUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import type { TabArgs } from '../../../mg/view/common/TabArgs';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildMainShowVO } from '../../../model/guild/GuildMainShowVO';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildApplyView } from './sub/GuildApplyView';
import { GuildInfoView } from './sub/GuildInfoView';
import { GuildMemberListView } from './sub/GuildMemberListView';

/**
 * Puts three guild pages behind one tab bar and guards the third. Opening the dialog as leader
 * requests the applications at once, and `isTabOpen` decides on a tap whether that page may be
 * shown. Leadership is read from the current guild data on each check, so the dialog keeps no copy
 * of it.
 */
declare global {
  interface ScreenArgs {
    GuildHallDialog: TabArgs | undefined;
  }
}

/**
 * Position of `GuildApplyView` in `getSubNameList`, counted from 0. Change both together.
 */
const APPLICATIONS = 2;

export class GuildHallDialog extends BaseTabMediator<GuildHallDialogUI> {
  static override readonly NAME = 'GuildHallDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildHallDialogUI;

  override getSubNameList() {
    return [GuildInfoView, GuildMemberListView, GuildApplyView];
  }

  override onInitUI() {
    // Other members can't open the applicants' page, so no request goes out for them.
    if (this.isLeader) GuildProxy.re.sendGuildApplyListReqMsg();
  }

  override setTabRedPoint(isOn: boolean) {
    // The tab bar or the item may be missing, in which case no red point is attached.
    const tab = this.tab?.items[APPLICATIONS];
    if (tab && isOn) RPMgr.setNode(tab, GuildConst.HALL_APPLY_RED_POINT_PATH);
  }

  private get isLeader() {
    return GuildMainShowVO.current().getOpenFunction();
  }

  /** Lets only guild leaders open the list of applicants. Former leaders may stay if the tab is already selected. */
  override isTabOpen(index: number) {
    // Index 1 passes for everybody. Index 2 passes for a non-leader if `_selectedIndex` is already
    // 2, but with `_selectedIndex` 0 it shows the tip and returns false.
    if (index !== APPLICATIONS || this.isLeader || this._selectedIndex === index) return true;
    UIHelper.showTips(GuildConst.GUILD_JURISDICTION_NOT_ENOUGH_TIP_1);
    return false;
  }

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };
}
