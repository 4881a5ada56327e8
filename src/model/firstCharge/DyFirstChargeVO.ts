/** A first-charge activity: what each tier brings on its three days, and how far the player is with it. */
import { eActivityStatus } from '../../core/defs/eActivityStatus';
import { eFirstStatu } from '../../core/defs/eFirstStatu';
import type { eFirstType } from '../../core/defs/eFirstType';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdDynamicFirstChargeInfo } from '../../gen/proto/welfare_pb';
import { ActivityState } from '../activity/ActivityState';

export interface FirstChargeRef {
  /** The tier. */
  refId: eFirstType;
  name: string;
  /** The server's day from which it is sold. */
  openDays: number;
  productId: number;
  reward: string;
  /** What it is praised with. */
  mainReward: string;
}

export interface FirstChargeDailyRef {
  refId: number;
  type: eFirstType;
  day: number;
  /** Days since the purchase, which is the first. */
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
  /** Null until the server has answered. */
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

  /** Of one of the tier's three days. */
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
