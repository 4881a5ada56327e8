/** Dialog with the rewards for dishes that the player has donated to the guild feast this week. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { GuildFeastDonateRewardDialogUI } from '../../../gen/ui/ui/guildFeast/GuildFeastDonateRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GuildFeastRefMgr } from '../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildFeastDonateRewardItem } from './item/GuildFeastDonateRewardItem';

/**
 * Draws the player's donation count and the reward rows on opening, from what GuildFeastProxy
 * holds at that moment, without a request of its own. Later messages about donations, counts or
 * the feast draw both again.
 */
export class GuildFeastDonateRewardDialog extends BaseMediator<GuildFeastDonateRewardDialogUI> {
  static override readonly NAME = 'GuildFeastDonateRewardDialog';
  static override readonly fnId = eFnId.guildFeast;
  override readonly layout = GuildFeastDonateRewardDialogUI;

  override onInitUI() {
    this.show();
  }

  /**
   * The three feast messages share one redraw and their content is ignored, because show() reads
   * the count from the proxy.
   */
  protected override readonly reactions: Reactions = {
    [CmdCode.GuildExit]: () => this.destroy(),
    ...drawsAt([CmdCode.GuildFeastDonate, CmdCode.GuildFeastDonateCount, CmdCode.GuildFeastInfo], () => this.show()),
  };

  private show() {
    // Shows 0 as long as the proxy has no info on the player.
    this.view.lbCount.text = String(GuildFeastProxy.re.getPlayerInfo()?.donateCount ?? 0);
    // The rewards come from the config, but the list is set again on each redraw so that its rows
    // are refreshed along with the count.
    GameUtil.setList(this.view.listReward, GuildFeastRefMgr.it.getFeastDonateRefs(), GuildFeastDonateRewardItem);
  }
}
