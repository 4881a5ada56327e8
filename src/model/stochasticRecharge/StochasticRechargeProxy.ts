/** State and requests of the daily payment goal (今日豪礼): players who pay the day's sum can claim a reward. */
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdStochasticRechargeBC, CmdStochasticRechargeVO } from '../../gen/proto/stochasticRecharge_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { showGains } from '../item/showGains';
import { StochasticRechargeRefMgr } from './StochasticRechargeRefMgr';

const { StochasticRechargeActivity } = CmdEnumActivityType;

export class StochasticRechargeProxy extends BaseProxy {
  static override readonly NAME = 'StochasticRechargeProxy';

  static get re() {
    return registered(this);
  }

  /** Today's payments and claimed rewards. Null until they are loaded. */
  private _rechargeInfo: CmdStochasticRechargeVO | null = null;
  /** Number of the activity's current day, from 1. */
  activityOpenDay = 1;

  override onRegister() {
    SocketClient.it.on(CmdCode.StochasticRechargeBc, this, this.onRecharged);
    EventCenter.ED.on(NotifyName.MAIN_CITY_UPDATE_ICON, this, (activityId?: string, type?: CmdEnumActivityType) => {
      if (activityId && type === StochasticRechargeActivity) void this.askAnew(activityId);
    });
  }

  override clear() {
    this._rechargeInfo = null;
  }

  /**
   * At midnight, resets today's payments, loads the new day's goal, and shows the activity's button on the city screen
   * again.
   */
  override async dealOClock() {
    if (this._rechargeInfo) Object.assign(this._rechargeInfo, { count: 0, rewardIds: [] });
    const activity = DynamicActivityProxy.re.getActivityVO(StochasticRechargeActivity);
    if (!activity) return;
    await this.askAnew(activity.activityId);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  // ---- today's payments and the reward

  /** Sum that the player has paid today, in yuan. */
  get count() {
    return this._rechargeInfo?.count ?? 0;
  }

  /** Returns true if the player has paid enough today for the reward. */
  isRecharge() {
    const target = StochasticRechargeRefMgr.it.getRef()?.target ?? 0;
    return !!this._rechargeInfo && target !== 0 && this.count >= target;
  }

  /** Returns true if the player has claimed this reward today. */
  isReceive(refId: number) {
    return !!this._rechargeInfo?.rewardIds.includes(refId);
  }

  isCanReward(refId: number) {
    return this.isRecharge() && !this.isReceive(refId);
  }

  // ---- requests

  private askAnew(activityId: string) {
    this._rechargeInfo = null;
    return this.sendStochasticRechargeInfo(activityId);
  }

  async sendStochasticRechargeInfo(activityId: string) {
    const { rechargeInfo, days } = await SocketClient.it.send(CmdCode.StochasticRechargeInfo, { activityId });
    this._rechargeInfo = rechargeInfo ?? null;
    this.activityOpenDay = days;
    StochasticRechargeRefMgr.it.init(activityId, days);
    this.sendNotification(CmdCode.StochasticRechargeInfo);
  }

  async sendStochasticRechargeReward(activityId: string, refId: number) {
    const { reward } = await SocketClient.it.send(CmdCode.StochasticRechargeReward, { activityId, refId });
    this._rechargeInfo?.rewardIds.push(refId);
    showGains(reward);
    this.sendNotification(CmdCode.StochasticRechargeReward);
  }

  private onRecharged({ rechargeInfos: [info] }: CmdStochasticRechargeBC) {
    this._rechargeInfo = info ?? null;
    this.sendNotification(CmdCode.StochasticRechargeBc);
  }
}
