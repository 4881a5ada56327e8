/**
 * Dialog with this week's leaderboard of the guild trial (试炼塔), and the rewards for each rank. In the guild trial,
 * members fight bosses.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { GuildTrialDialogUI } from '../../../gen/ui/ui/guild/GuildTrialDialogUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import type { TabArgs } from '../../../mg/view/common/TabArgs';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildTrialDamageRankView } from './sub/GuildTrialDamageRankView';
import { GuildTrialRankRewardView } from './sub/GuildTrialRankRewardView';

/**
 * Sets up a dialog with two tabs and leaves switching between them to BaseTabMediator. The code
 * here supplies the tab classes, connects the help button and closes the dialog when the player
 * leaves the guild. The leaderboard and the rewards are drawn by the two views in `sub`.
 */
declare global {
  interface ScreenArgs {
    /**
     * Allowing `undefined` lets callers open the dialog without choosing a tab.
     */
    GuildTrialDialog: TabArgs | undefined;
  }
}

export class GuildTrialDialog extends BaseTabMediator<GuildTrialDialogUI> {
  static override readonly NAME = 'GuildTrialDialog';
  static override readonly fnId = eFnId.guildTrial;
  override readonly layout = GuildTrialDialogUI;

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };

  /**
   * Returns classes, not instances, so creating the views is left to the base class. Their order
   * is the order of the tabs, with the leaderboard first.
   */
  override getSubNameList() {
    return [GuildTrialDamageRankView, GuildTrialRankRewardView];
  }

  override onInitUI() {
    this.view.btnHelp.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      // Binds the tapped button to the help dialog's name before the next line asks for the help
      // text. The name must match the view that opens.
      BeMgr.it.bindView('CommonHelpDialog', BeTransVO.create(target));
      UIHelper.showSysDescView(eSysType.guildTrial);
    });
  }
}
