/** The activity that rewards all that was recharged while it runs. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { CommonSortUtil } from '../../core/util/CommonSortUtil';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdDyCumulativeChargeBC, CmdDyCumulativeChargeInfoRspMsg } from '../../gen/proto/cumulativeCharge_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';

export interface CumulativeTier {
  refId: number;
  desc: string;
  /** What she must have recharged, as the activity counts it. */
  vipExp: number;
  reward: string;
  /** Listed once she has come so far; 0 for always. */
  maxShowLevel?: number;
}

declare global {
  interface ActivityTables {
    DyCumulativeChargeRef: CumulativeTier;
    /** Type 1 counts VIP experience, any other money. */
    dyCumulativeChargeConfigRef: { refId: number; type: number };
  }
}

/** In the order in which rows are listed. */
export enum ChargeState {
  Claimable = 0,
  Open = 1,
  Claimed = 2,
}

export class DyCumulativeChargeProxy extends BaseProxy {
  static override readonly NAME = 'DyCumulativeChargeProxy';

  static get re() {
    return registered(this);
  }

  private readonly infos = new Map<string, CmdDyCumulativeChargeInfoRspMsg>();

  override onRegister() {
    SocketClient.it.on(CmdCode.DyCumulativeChargeBc, this, this.onCharged);
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_ADD, this, this.onAdded);
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) => {
      if (this.infos.delete(activityId)) this.sendNotification(CmdCode.DyCumulativeChargeInfo);
    });
  }

  override clear() {
    this.infos.clear();
  }

  // ---- how far she is

  getDyCumulativeChargeInfo(activityId: string) {
    return this.infos.get(activityId) ?? null;
  }

  getCharged(activity: DynamicActivityVO) {
    const info = this.getDyCumulativeChargeInfo(activity.activityId);
    const countsExp = activity.rows('dyCumulativeChargeConfigRef')[0]?.type === 1;
    return (countsExp ? info?.chargeVipExp : info?.rechargeCount) ?? 0;
  }

  getState(activity: DynamicActivityVO, { refId, vipExp }: CumulativeTier) {
    if (this.getDyCumulativeChargeInfo(activity.activityId)?.chargeReward.includes(refId)) return ChargeState.Claimed;
    return this.getCharged(activity) >= vipExp ? ChargeState.Claimable : ChargeState.Open;
  }

  /** What can be claimed comes first. */
  getListed(activity: DynamicActivityVO) {
    const charged = this.getCharged(activity);
    const shown = activity.rows('DyCumulativeChargeRef').filter(({ maxShowLevel = 0 }) => maxShowLevel <= charged);
    return CommonSortUtil.sortKeyNameFunc(shown, (tier) => this.getState(activity, tier));
  }

  /** Those that aren't listed yet count too. */
  hasReward(activity: DynamicActivityVO) {
    const tiers = activity.rows('DyCumulativeChargeRef');
    return tiers.some((tier) => this.getState(activity, tier) === ChargeState.Claimable);
  }

  // ---- requests

  async sendDyCumulativeChargeInfo(activityId: string) {
    this.infos.set(activityId, await SocketClient.it.send(CmdCode.DyCumulativeChargeInfo, { activityId }));
    this.sendNotification(CmdCode.DyCumulativeChargeInfo);
  }

  async sendDyCumulativeChargeTakeReward(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.DyCumulativeChargeTakeReward, { activityId, refId });
    const info = this.infos.get(activityId);
    info?.chargeReward.push(...reply.chargeReward);
    this.sendNotification(CmdCode.DyCumulativeChargeInfo);
    UIHelper.showRewardView(ItemUtils.server2itemList(reply.reward));
  }

  /** One that begins while she plays: its badge follows what she recharges from now on. */
  private onAdded(activityId: string) {
    const type = DynamicActivityProxy.re.getActivityVOById(activityId)?.activityType;
    if (type === CmdEnumActivityType.DyCumulativeCharge) this.sendDyCumulativeChargeInfo(activityId).catch(() => {});
  }

  private onCharged({ activityId, chargeVipExp, rechargeCount }: CmdDyCumulativeChargeBC) {
    const info = this.infos.get(activityId);
    if (!info) return;
    Object.assign(info, { chargeVipExp, rechargeCount });
    this.sendNotification(CmdCode.DyCumulativeChargeInfo);
  }
}
