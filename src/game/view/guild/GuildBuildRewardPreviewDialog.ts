/** Dialog that previews a chest of the guild donations (营造司): its rewards and the required guild experience. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import type { Reactions } from '../../../framework/Mediator';
import { GuildBuildRewardPreviewDialogUI } from '../../../gen/ui/ui/guild/GuildBuildRewardPreviewDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GuildConstructionBoxRefMgr } from '../../../model/guild/config/GuildConstructionBoxRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';

declare global {
  // Merges into the global ScreenArgs interface, which ties this screen's name to the arguments
  // that it takes: one chest id.
  interface ScreenArgs {
    GuildBuildRewardPreviewDialog: readonly [boxRefId: number];
  }
}

/**
 * Fills itself once, from the config entry of the chest whose id it was opened with. It sends no
 * request and has nothing to refresh, so its only reaction is to close when the player leaves the
 * guild.
 */
export class GuildBuildRewardPreviewDialog extends BaseMediator<GuildBuildRewardPreviewDialogUI> {
  static override readonly NAME = 'GuildBuildRewardPreviewDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildBuildRewardPreviewDialogUI;

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };

  override onInitUI() {
    const [boxRefId] = this._args as ScreenArgs['GuildBuildRewardPreviewDialog'];
    const box = GuildConstructionBoxRefMgr.it.getGuildConstructionBoxRefById(boxRefId);
    // An id without a config entry leaves the label and the reward list as the layout made them.
    if (!box) return;
    // The threshold comes first and the text follows without a space, so a chest that needs 500
    // shows "500" and then Lang.p442.
    this.view.lbNeed.text = `${box.targetDailyGuildExp}${Lang.p442}`;
    listGoods(this.view.listReward, box.reward);
  }
}
