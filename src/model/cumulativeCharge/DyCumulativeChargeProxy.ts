/**
 * State and requests of the rewards for a player's total payments (累充豪礼). Players can claim a reward when the sum of
 * their payments during the activity is high enough.
 */
import { CommonSortUtil } from '../../core/util/CommonSortUtil';
import { registered } from '../../framework/registered';
import type { CmdDyCumulativeChargeBC, CmdDyCumulativeChargeInfoRspMsg } from '../../gen/proto/cumulativeCharge_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityState } from '../activity/ActivityState';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { showGains } from '../item/showGains';

/** Reward that players can claim when their payments reach a certain total. */
export interface CumulativeTier {
  refId: number;
  desc: string;
  /**
   * How much the player must have paid: in VIP experience if `type` in `dyCumulativeChargeConfigRef` is 1, otherwise in
   * money.
   */
  vipExp: number;
  reward: string;
  /** How much the player must have paid before the reward is listed. 0 if it is always listed. */
  maxShowLevel?: number;
}

declare global {
  interface ActivityTables {
    DyCumulativeChargeRef: CumulativeTier;
    /** If `type` is 1, payments are counted as VIP experience, otherwise as money. */
    dyCumulativeChargeConfigRef: { refId: number; type: number };
  }
}

/** State of a reward. The list of rewards is sorted by these numbers. */
export enum ChargeState {
  Claimable = 0,
  Open = 1,
  Claimed = 2,
}

class Charged extends ActivityState {
  /** The server's reply, or null if there is none yet. */
  told: CmdDyCumulativeChargeInfoRspMsg | null = null;
}

export class DyCumulativeChargeProxy extends ActivityStateProxy<Charged> {
  static override readonly NAME = 'DyCumulativeChargeProxy';
  protected override readonly types = [CmdEnumActivityType.DyCumulativeCharge];

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.DyCumulativeChargeBc, this, this.onCharged);
  }

  protected override make(activityId: string) {
    return new Charged(activityId);
  }

  protected override request(activityId: string) {
    return this.sendDyCumulativeChargeInfo(activityId);
  }

  protected override onRemoved({ activityType }: DynamicActivityVO) {
    if (this.types.includes(activityType)) this.sendNotification(CmdCode.DyCumulativeChargeInfo);
  }

  // ---- payments and their rewards

  getDyCumulativeChargeInfo(activityId: string) {
    return this.activityMap.get(activityId)?.told ?? null;
  }

  /**
   * Returns how much the player has paid during the activity. The activity's settings decide whether this is counted in
   * VIP experience or in money.
   */
  getCharged(activity: DynamicActivityVO) {
    const info = this.getDyCumulativeChargeInfo(activity.activityId);
    const countsExp = activity.rows('dyCumulativeChargeConfigRef')[0]?.type === 1;
    return (countsExp ? info?.chargeVipExp : info?.rechargeCount) ?? 0;
  }

  getState(activity: DynamicActivityVO, { refId, vipExp }: CumulativeTier) {
    if (this.getDyCumulativeChargeInfo(activity.activityId)?.chargeReward.includes(refId)) return ChargeState.Claimed;
    return this.getCharged(activity) >= vipExp ? ChargeState.Claimable : ChargeState.Open;
  }

  /** Returns the rewards to show. Those that can be claimed come first. */
  getListed(activity: DynamicActivityVO) {
    const charged = this.getCharged(activity);
    const shown = activity.rows('DyCumulativeChargeRef').filter(({ maxShowLevel = 0 }) => maxShowLevel <= charged);
    return CommonSortUtil.sortKeyNameFunc(shown, (tier) => this.getState(activity, tier));
  }

  /** Returns true if the player can claim a reward. Also checks the rewards that `getListed` doesn't return. */
  hasReward(activity: DynamicActivityVO) {
    const tiers = activity.rows('DyCumulativeChargeRef');
    return tiers.some((tier) => this.getState(activity, tier) === ChargeState.Claimable);
  }

  // ---- requests

  async sendDyCumulativeChargeInfo(activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.DyCumulativeChargeInfo, { activityId });
    this.stateOf(activityId).told = reply;
    this.sendNotification(CmdCode.DyCumulativeChargeInfo);
  }

  async sendDyCumulativeChargeTakeReward(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.DyCumulativeChargeTakeReward, { activityId, refId });
    this.getDyCumulativeChargeInfo(activityId)?.chargeReward.push(...reply.chargeReward);
    this.sendNotification(CmdCode.DyCumulativeChargeInfo);
    showGains(reply.reward);
  }

  private onCharged({ activityId, chargeVipExp, rechargeCount }: CmdDyCumulativeChargeBC) {
    const info = this.getDyCumulativeChargeInfo(activityId);
    if (!info) return;
    Object.assign(info, { chargeVipExp, rechargeCount });
    this.sendNotification(CmdCode.DyCumulativeChargeInfo);
  }
}
