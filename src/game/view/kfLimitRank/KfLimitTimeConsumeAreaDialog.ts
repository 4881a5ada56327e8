/** Dialog with the scores of the servers in a cross-server item contest (三城品茗). Players score by using items. */
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { KfLimitTimeConsumeListDialogUI } from '../../../gen/ui/ui/kfLimitRank/KfLimitTimeConsumeListDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { KfLimitRankProxy } from '../../../model/consumeRank/KfLimitRankProxy';
import { KFChallengeRankListItem } from '../kfChallengeRank/item/KFChallengeRankListItem';

/**
 * Lists the servers that take part in one contest, in the same layout that the dialog with a
 * server's players uses. On opening it takes the contest id and an optional callback from its
 * arguments, and fills the list from the rank info that the proxy returns. A tap on the view
 * destroys the dialog, and `finalClose()` then hands control back to the opener through the stored
 * callback.
 */
declare global {
  interface ScreenArgs {
    KfLimitTimeConsumeAreaDialog: readonly [activityId: string, closed?: (() => void) | null];
  }
}

export class KfLimitTimeConsumeAreaDialog extends BaseMediator<KfLimitTimeConsumeListDialogUI> {
  static override readonly NAME = 'KfLimitTimeConsumeAreaDialog';
  override readonly layout = KfLimitTimeConsumeListDialogUI;

  private closed: (() => void) | null | undefined;

  override onInitUI() {
    const [activityId, closed] = this.getArgs<'KfLimitTimeConsumeAreaDialog'>();
    this.closed = closed;
    this.view.lbTitle.text = '参与区服';
    this.view.on(NodeEvent.Tap, this, () => this.destroy());
    GameUtil.setList(
      this.view.list,
      KfLimitRankProxy.re.getRankInfo(activityId)?.serverList ?? [],
      KFChallengeRankListItem,
    );
  }

  override finalClose() {
    // The callback runs last, after the base class has finished closing, so the opener's code
    // doesn't run in the middle of it.
    super.finalClose();
    this.closed?.();
  }
}
