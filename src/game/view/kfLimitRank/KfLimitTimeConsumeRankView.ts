/** Screen of a cross-server item contest (三城品茗): players use items to score for themselves and their server. */
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { KfLimitRankProxy } from '../../../model/consumeRank/KfLimitRankProxy';
import type { KFChallengeRankListServerVO } from '../../../model/kfRankActivity/KFChallengeRankListServerVO';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { type Chosen, ConsumeRankView } from '../limitTimeConsume/ConsumeRankView';
import { KfConsumeRank } from './KfConsumeRank';

/**
 * Adds the cross-server parts to the shared contest screen: the text with the servers, the dialogs
 * for servers and their players, and the shop. The base class drives the flow, and the dialogs
 * opened here get the activity or its id from `rank`. The shop and the server dialog hand control
 * back by callbacks that select an entry on this screen.
 */
declare global {
  interface ScreenArgs {
    KfLimitTimeConsumeRankView: readonly [type: number, activity?: DynamicActivityVO | null];
  }
}

/** Maximum number of characters in the text that lists the servers. The rest is cut off. */
const SHOWN = 14;

export class KfLimitTimeConsumeRankView extends ConsumeRankView {
  static override readonly NAME = 'KfLimitTimeConsumeRankView';
  protected readonly screens = {
    shop: 'KfLimitTimeConsumeShopDialog',
    exchange: 'KfLimitTimeConsumeExchangeDialog',
    reward: 'KfLimitTimeConsumeRankRewardDialog',
  } as const;

  override getActivityType() {
    return CmdEnumActivityType.kfLimitRankActivity;
  }

  protected makeRank() {
    // The default applies only if the argument is left out. An explicit null stays null, and the
    // method then returns null instead of looking up the contest.
    const [type, activity = KfLimitRankProxy.re.getActivityVO(type)] = this.getArgs<'KfLimitTimeConsumeRankView'>();
    return activity ? new KfConsumeRank(activity.activityId) : null;
  }

  override onInitUI() {
    EventCenter.ED.on(KFChallengeRankProxy.KFEventClickServerName, this, this.openServer);
    this.view.boxServers.on(NodeEvent.Tap, this, this.openServers);
    super.onInitUI();
  }

  protected override draw() {
    super.draw();
    const names = (this.rank as KfConsumeRank).servers.map((id) => `${KfLimitRankProxy.re.getServerName(id)}，`);
    // The cut comes after joining, so commas count too: three names of 5 characters make 18 with
    // their commas, and 14 keeps two whole names and 2 characters of the third. The closing words
    // are added afterwards and are never cut.
    this.view.lbServers.text = names.join('').slice(0, SHOWN) + Lang.y113;
  }

  protected openShop(tab: number, choose: (chosen: Chosen) => void) {
    // Passes the choice on first, and then selects entry 0 on this screen.
    const chosen = (choice: Chosen) => {
      choose(choice);
      this.select(0);
    };
    ViewMgr.it.pushByName('KfLimitTimeConsumeShopDialog', [tab, chosen, this.rank.activityId]);
  }

  private openServers({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, 'KfLimitTimeConsumeAreaDialog', [this.rank.activityId, () => this.select(1)]);
  }

  private openServer(server?: KFChallengeRankListServerVO) {
    // The event can come without a server, and then no dialog opens.
    if (server) ViewMgr.it.pushByName('KfLimitTimeConsumeServerListDialog', [this.rank.activity, server.serverId]);
  }
}
