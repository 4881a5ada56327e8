/** State and requests of benefit packs (限时福利): packs of items that the player can buy or claim for free. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdLimitBenefitsBuyRspMsg, CmdLimitBenefitsPurchaseBC } from '../../gen/proto/limitGift_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { showGains } from '../item/showGains';
import { LimitBeneVO } from './LimitBeneVO';

const { LimitBenefits } = CmdEnumActivityType;

/**
 * Activity events and server messages both end up in one `LimitBeneVO`. An activity event makes
 * `follow` load the pack tables and then request the purchase counts. Purchases go through `take`,
 * whether they arrive as a reply or as a push.
 */
export class LimitBeneProxy extends BaseProxy {
  static override readonly NAME = 'LimitBeneProxy';

  static get re() {
    return registered(this);
  }

  /**
   * `clear` replaces this object instead of emptying it, so callers should get it from
   * `getLimitBeneVO` each time and not keep it.
   */
  private state = new LimitBeneVO();

  override onRegister() {
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ALL_REFRESH, this, this.follow);
    ED.on(DynamicActivityNames.ACTIVITY_ADD_UPDATE, this, ({ activityType }: DynamicActivityVO) => {
      if (activityType === LimitBenefits) this.follow();
    });
    ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) => {
      // Removing another activity leaves the state alone. If no activity is stored, the left side
      // is compared with undefined and nothing is cleared.
      if (activityId === this.state.getDynamicActivityVO()?.activityId) this.clear();
    });
    SocketClient.it.on(CmdCode.LimitBenefitsPurchaseBc, this, (news: CmdLimitBenefitsPurchaseBC) =>
      this.take(CmdCode.LimitBenefitsPurchaseBc, news),
    );
  }

  override clear() {
    this.state = new LimitBeneVO();
  }

  getLimitBeneVO() {
    return this.state;
  }

  /**
   * Stores the tables at once, while the counts follow with the reply. Until then, a pack without
   * a known count is treated as not bought. If no such activity is found, the state stays as it
   * is.
   */
  private follow() {
    const activity = DynamicActivityProxy.re.getActivityVO(LimitBenefits);
    if (!activity) return;
    this.state.setDynamicActivityVO(activity);
    void this.sendLimitBenefitsInfo(activity.activityId);
  }

  async sendLimitBenefitsInfo(activityId: string) {
    const { infos } = await SocketClient.it.send(CmdCode.LimitBenefitsInfo, { activityId });
    // Replaces all counts, so a pack that is missing from the reply goes back to 0.
    this.state.setCmdLimitBenefitsVOs(infos);
    this.sendNotification(CmdCode.LimitBenefitsInfo);
  }

  async sendLimitBenefitsBuy(activityId: string, refId: number, count: number) {
    // If the request fails, the error goes to the caller, and neither the counts nor the screen
    // change.
    const reply = await SocketClient.it.send(CmdCode.LimitBenefitsBuy, { activityId, refId, count });
    this.take(CmdCode.LimitBenefitsBuy, reply);
  }

  private take(code: PlainNews, { info, rewards }: CmdLimitBenefitsBuyRspMsg | CmdLimitBenefitsPurchaseBC) {
    // `info` carries the new total, not an increase: a count of 2 is stored as 2, even if 1 was
    // stored before. The notification comes last, so that listeners read the new count.
    if (info) this.state.setCmdLimitBenefitsVO(info);
    showGains(rewards);
    this.sendNotification(code);
  }
}
