/** Activity with payment rewards (充值有礼), either for today's payments or for the number of days with payments. */
import { Lang } from '../../core/text/Lang';
import { CommonSortUtil, type Sortable } from '../../core/util/CommonSortUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdDailyRechargeVO } from '../../gen/proto/dailyRecharge_pb';
import type { CmdSignRechargeVO } from '../../gen/proto/signInRecharge_pb';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { ActivityState } from '../activity/ActivityState';
import { DyRechargeActivityDailyItemVO } from './DyRechargeActivityDailyItemVO';
import { DyRechargeActivitySignInItemVO } from './DyRechargeActivitySignInItemVO';

export interface RechargeTier {
  refId: number;
  /** Goal for the reward: a sum to pay today or, if the activity counts days with payments, a number of days. */
  target: number;
  reward: string;
  /** How much the player must pay before the list shows this reward, or 0 if it is always shown. */
  maxShowLevel?: number;
  title?: string;
}

declare global {
  interface ActivityTables {
    dailyRechargeGiftRef: RechargeTier;
    /** If this table has a row with the id 1, the activity counts money instead of VIP experience. */
    dailyRechargeConfigRef: { refId: number; desc?: string };
    signInRechargeCountRef: Omit<RechargeTier, 'target'> & { days: number };
    signInRechargeRef: { refId: number; desc?: string };
  }
}

const { SignInRecharge } = CmdEnumActivityType;
const UNKNOWN = 999;

export class DyRechargeActivityVO extends ActivityState implements Sortable {
  rechargeInfo: CmdDailyRechargeVO | null = null;
  signRechargeVO: CmdSignRechargeVO | null = null;

  get activityType() {
    return this.info?.activityType;
  }

  get activityName() {
    return this.info?.activityName ?? this.activityId;
  }

  private get isSignIn() {
    return this.activityType === SignInRecharge;
  }

  private get tiers(): readonly RechargeTier[] {
    if (!this.isSignIn) return this.rows('dailyRechargeGiftRef');
    return this.rows('signInRechargeCountRef').map((row) => ({ ...row, target: row.days }));
  }

  // ---- progress towards the payment rewards

  /** Returns 1 if the activity counts VIP experience, or 2 if it counts money. */
  getRechargeConfigType() {
    return this.getDailyRechargeConfigRef() ? 2 : 1;
  }

  getDailyRechargeConfigRef() {
    return this.rows('dailyRechargeConfigRef').find(({ refId }) => refId === 1) ?? null;
  }

  getRecharge() {
    const { count = 0, rechargeCount = 0 } = this.rechargeInfo ?? {};
    return this.getRechargeConfigType() === 2 ? rechargeCount : count;
  }

  getRechargeStr() {
    return String(this.getRecharge());
  }

  private get progress() {
    return this.isSignIn ? (this.signRechargeVO?.continuityDays ?? 0) : this.getRecharge();
  }

  private get claimed(): readonly number[] {
    return (this.isSignIn ? this.signRechargeVO?.rewardedCountIds : this.rechargeInfo?.rewardIds) ?? [];
  }

  getListData() {
    const { progress, claimed } = this;
    const shown = this.tiers.filter(({ maxShowLevel = 0 }) => this.isSignIn || maxShowLevel <= progress);
    const RowVO = this.isSignIn ? DyRechargeActivitySignInItemVO : DyRechargeActivityDailyItemVO;
    return CommonSortUtil.sortThreeKey(shown.map((tier) => new RowVO().setData(this, tier, progress, claimed)));
  }

  hasRedPoint() {
    const { progress, claimed } = this;
    const isTold = !!(this.isSignIn ? this.signRechargeVO : this.rechargeInfo);
    return isTold && this.tiers.some(({ refId, target }) => progress >= target && !claimed.includes(refId));
  }

  // ---- texts with dates and remaining time

  getTimeStr() {
    const date = (time = 0) => TimerUtils.timeFormat(time, Lang.w235);
    return `${date(this.info?.startTime)}-${date(this.info?.endTime)}`;
  }

  /** Returns the time until midnight, when the day's payments are reset to 0. Empty if the activity is over. */
  getLeftTimeStr() {
    if (!this.info || this.info.endTime <= TimerUtils.serverTime) return '';
    return TimerUtils.leftTime(TimerUtils.getDayAfter(1) - TimerUtils.serverTime, 'hh:mm:ss');
  }

  // ---- sort keys for lists of activities

  getSortKey() {
    return this.isGoing ? 0 : 1;
  }

  getSortKey1() {
    return this.activityType ?? UNKNOWN;
  }

  getSortKey2() {
    return 0;
  }
}
