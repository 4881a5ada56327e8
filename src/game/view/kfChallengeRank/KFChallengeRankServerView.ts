/** Screen that lists the players of one server in a cross-server contest (跨服冲榜). */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { KFChallengeRankServerViewUI } from '../../../gen/ui/ui/kfChallengeRank/KFChallengeRankServerViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import type { KFChallengeRankListServerVO } from '../../../model/kfRankActivity/KFChallengeRankListServerVO';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import type { KfRankActivityConfigRef } from '../../../model/kfRankActivity/kfRankActivityTables';
import { scoreName } from './contestScore';
import { KFChallengeRankListItem } from './item/KFChallengeRankListItem';

/**
 * Lists those players on the contest's leaderboard who belong to one server, below a line with
 * that server's rank and score. All of it happens once, in `onInitUI`: the contest, server and
 * config come from the arguments, and the players from the leaderboard that the proxy already
 * holds. Nothing is requested and nothing here redraws the list later.
 */
declare global {
  interface ScreenArgs {
    KFChallengeRankServerView: readonly [
      activity: DynamicActivityVO,
      server: KFChallengeRankListServerVO,
      config?: KfRankActivityConfigRef,
    ];
  }
}

export class KFChallengeRankServerView extends BaseMediator<KFChallengeRankServerViewUI> {
  static override readonly NAME = 'KFChallengeRankServerView';
  override readonly layout = KFChallengeRankServerViewUI;
  override readonly opensAnew = true;

  override onInitUI() {
    const [activity, server, config] = this.getArgs<'KFChallengeRankServerView'>();
    const { lbSum, list } = this.view;
    // `BaseMediator` is told nothing about a contest, unlike the base class of the other screens,
    // so the link to it is made here.
    closeWithActivity(this, activity.activityId);
    this.setTitle(server.getNickname());
    const place = Lang.p194 + server.rank + Lang.p195;
    const name = scoreName(KFChallengeRankProxy.re.getActivityRef(activity));
    lbSum.text = `${Lang.t10}:${place}  ${name}:${MathUtil.activityBrief(server.value)}`;
    // A missing config or leaderboard gives an empty list, which leads to the tip below instead of
    // an error.
    const people = KFChallengeRankProxy.re.getRankInfo(config?.refId ?? 0)?.personList ?? [];
    // Filtering keeps the order of the leaderboard, and the entries keep their ranks in the whole
    // contest, so the list needn't start at 1. Inside the callback, `place` is an entry, not the
    // text above.
    const own = people.filter((place) => place.getServerId() === server.serverId);
    GameUtil.setList(list, own, KFChallengeRankListItem);
    EmptyTip.checkTip(!own.length, '本城还没有人上榜', list);
  }
}
