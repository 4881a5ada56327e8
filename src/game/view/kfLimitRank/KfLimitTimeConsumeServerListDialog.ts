/** Dialog that lists one server's players in a cross-server item contest (三城品茗). Players score by using items. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { KfLimitTimeConsumeListDialogUI } from '../../../gen/ui/ui/kfLimitRank/KfLimitTimeConsumeListDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { KfLimitRankProxy } from '../../../model/consumeRank/KfLimitRankProxy';
import { KFChallengeRankListItem } from '../kfChallengeRank/item/KFChallengeRankListItem';

/**
 * Shows the players of a single server from the rank info of a contest. The proxy's list holds the
 * contest's people, so the dialog filters it by the server id from its arguments before it fills
 * the shared list layout. Nothing is requested here: the dialog shows what the proxy returns at
 * the moment of opening.
 */
declare global {
  interface ScreenArgs {
    KfLimitTimeConsumeServerListDialog: readonly [activity: DynamicActivityVO | null, serverId: number];
  }
}

export class KfLimitTimeConsumeServerListDialog extends BaseMediator<KfLimitTimeConsumeListDialogUI> {
  static override readonly NAME = 'KfLimitTimeConsumeServerListDialog';
  override readonly layout = KfLimitTimeConsumeListDialogUI;

  override onInitUI() {
    const [activity, serverId] = this.getArgs<'KfLimitTimeConsumeServerListDialog'>();
    // Without an activity or its rank info, the list is empty instead of failing. The filter below
    // makes a new array, so the proxy's own list keeps its entries and order.
    const people = KfLimitRankProxy.re.getRankInfo(activity?.activityId ?? '')?.personList ?? [];
    this.view.lbTitle.text = Lang.p18;
    GameUtil.setList(
      this.view.list,
      people.filter((place) => place.getServerId() === serverId),
      KFChallengeRankListItem,
    );
  }
}
