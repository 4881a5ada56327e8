/** Dialog with the rewards of the night tour (夜游): for good outfits, and for the number of members who join. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { Handler } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { GuildNoctivagantRewardDialogUI } from '../../../gen/ui/ui/guild/GuildNoctivagantRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { eNightReward, GuildNoctivagantRefMgr } from '../../../model/guild/config/GuildNoctivagantRefMgr';
import { GuildNoctivagantProxy } from '../../../model/guild/GuildNoctivagantProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildNoctivagantRewardItem } from './item/GuildNoctivagantRewardItem';

/**
 * Switches one list between two sets of rewards. The chosen tab's index goes to `show`, which
 * fetches the matching rows from the configuration and the player's current progress from the
 * proxy. It draws only at opening and on a tab change, so progress made meanwhile appears at the
 * next switch.
 */
export class GuildNoctivagantRewardDialog extends BaseMediator<GuildNoctivagantRewardDialogUI> {
  static override readonly NAME = 'GuildNoctivagantRewardDialog';
  override readonly layout = GuildNoctivagantRewardDialogUI;

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };

  override onInitUI() {
    const { tab } = this.view;
    tab.selectHandler = Handler.build(this, (index: number) => this.show(index));
    tab.selectedIndex = 0;
    // Draws the first tab directly, so the content doesn't depend on whether setting
    // `selectedIndex` calls the handler.
    this.show(0);
  }

  private show(index: number) {
    const { re } = GuildNoctivagantProxy;
    const { lbTip, lbValue, listReward } = this.view;
    // Index 0 is the tab for grades. Any other index falls through to the rewards for joined
    // members.
    const isGrade = index === 0;
    const rows = GuildNoctivagantRefMgr.it.getRewardRefsWithType(isGrade ? eNightReward.Grade : eNightReward.Company);
    GameUtil.setList(listReward, rows, GuildNoctivagantRewardItem);
    lbTip.text = isGrade ? Lang.kk32 : Lang.kk31;
    // The value matches the tab: the player's own score, such as 85, or joined members out of the
    // maximum, such as 12/50.
    lbValue.text = isGrade ? String(re.getMyScore()) : `${re.getJoinCount()}/${re.getJoinMaxCount()}`;
  }
}
