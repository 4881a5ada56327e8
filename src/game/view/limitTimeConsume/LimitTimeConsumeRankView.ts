/** Main screen of a single-server item contest (烟花盛会), where players use special items to reach a better rank. */
import type { eGetWay } from '../../../core/defs/eGetWay';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { LimitTimeConsumeProxy } from '../../../model/consumeRank/LimitTimeConsumeProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { type Chosen, ConsumeRankView } from './ConsumeRankView';
import { LocalConsumeRank } from './LocalConsumeRank';

/**
 * Connects the shared contest screen to single-server contests. The opening arguments name the
 * activity and, optionally, an item to start with; the base class calls `makeRank` and `preferred`
 * while it sets itself up.
 */
declare global {
  interface ScreenArgs {
    LimitTimeConsumeRankView: readonly [activityId: string, itemRefId?: number | null, jumpId?: eGetWay];
  }
}

export class LimitTimeConsumeRankView extends ConsumeRankView {
  static override readonly NAME = 'LimitTimeConsumeRankView';
  protected readonly screens = {
    shop: 'LimitTimeConsumeShopDialog',
    exchange: 'LimitTimeConsumeExchangeDialog',
    reward: 'LimitTimeConsumeRankRewardDialog',
  } as const;

  override getActivityType() {
    return CmdEnumActivityType.LimitRankActivity;
  }

  protected makeRank() {
    const [activityId] = this.getArgs<'LimitTimeConsumeRankView'>();
    // Null makes the base class close the screen, which happens if the activity's data isn't
    // known.
    return LimitTimeConsumeProxy.re.getInfo(activityId) ? new LocalConsumeRank(activityId) : null;
  }

  override onInitUI() {
    // This contest has no leaderboard of servers, so the tabs are hidden and tab 0 stays selected.
    this.view.tab.visible = this.view.boxServers.visible = false;
    super.onInitUI();
  }

  protected override preferred() {
    const [, itemRefId] = this.getArgs<'LimitTimeConsumeRankView'>();
    const item = itemRefId ? ItemProxy.re.getItemVO(itemRefId) : null;
    // An item that has run out is ignored, and the base class then picks the best owned one.
    return item?.count ? item : null;
  }

  protected openShop(tab: number, choose: (chosen: Chosen) => void) {
    // Passes the id and not the rank, since the shop dialog creates its own `LocalConsumeRank`.
    ViewMgr.it.pushByName('LimitTimeConsumeShopDialog', [this.rank.activityId, tab, choose]);
  }
}
