/** Data of the first-payment packs (首充豪礼): their contents, and what the player has bought and claimed. */
import { eActivityStatus } from '../../core/defs/eActivityStatus';
import { eFirstStatu } from '../../core/defs/eFirstStatu';
import type { eFirstType } from '../../core/defs/eFirstType';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdDynamicFirstChargeInfo } from '../../gen/proto/welfare_pb';
import { ActivityState } from '../activity/ActivityState';

export interface FirstChargeRef {
  /** Id of the pack. */
  refId: eFirstType;
  name: string;
  /** First day on which the pack is sold, counted from the opening of the game server. */
  openDays: number;
  productId: number;
  /** Item string: reward for the day of the purchase. */
  reward: string;
  /** Item string: the best rewards in the pack, which the dialog advertises. */
  mainReward: string;
}

/** Reward that a pack gives on one of the days after the purchase. */
export interface FirstChargeDailyRef {
  refId: number;
  /** Pack to which the reward belongs. */
  type: eFirstType;
  day: number;
  /** Day on which the reward can be claimed. The day of the purchase is day 1. */
  days: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    firstChargeRef: FirstChargeRef;
    firstChargeDailyRef: FirstChargeDailyRef;
  }
}

const { notReceive, canReceive, isReceive } = eFirstStatu;
export const CHARGE_DAYS = [1, 2, 3] as const;

export class DyFirstChargeVO extends ActivityState {
  /** State of each pack. Null until the server has answered. */
  private infos: ReadonlyMap<eFirstType, CmdDynamicFirstChargeInfo> | null = null;

  setInfos(infos: readonly CmdDynamicFirstChargeInfo[]) {
    this.infos = new Map(infos.map((info) => [info.refId, info]));
  }

  updateInfo(info: CmdDynamicFirstChargeInfo | undefined) {
    if (info) this.infos = new Map([...(this.infos ?? []), [info.refId, info]]);
  }

  getFirstChargeState() {
    return this.infos ? eActivityStatus.open : eActivityStatus.noData;
  }

  getFirstChargeRef(tier: eFirstType) {
    return this.rows('firstChargeRef').find(({ refId }) => refId === tier) ?? null;
  }

  getDailyRewardRef(tier: eFirstType, day: number) {
    return this.rows('firstChargeDailyRef').find((row) => row.type === tier && row.day === day) ?? null;
  }

  getFirstChargeInfo(tier: eFirstType) {
    return this.infos?.get(tier) ?? null;
  }

  /** Returns the state of the reward that a pack gives on one of its three days. */
  statusOf(tier: eFirstType, day: number): eFirstStatu {
    const info = this.getFirstChargeInfo(tier);
    if (!info) return notReceive;
    if (day === 1) return info.status;
    if (info.receivedDays.includes(day)) return isReceive;
    const since = longToNumber(info.activeTime);
    const row = this.getDailyRewardRef(tier, day);
    const isDue = since > 0 && !!row && TimerUtils.getStartDay(since) >= row.days;
    return isDue && info.status !== notReceive ? canReceive : notReceive;
  }

  isFirstChargeHaveReward(tier: eFirstType, day: number) {
    return this.statusOf(tier, day) === canReceive;
  }

  isHaveFirstChargeReward(tier: eFirstType) {
    return CHARGE_DAYS.some((day) => this.isFirstChargeHaveReward(tier, day));
  }
}
