/** The player's progress in a one-yuan gift: whether they have bought it, and the days whose rewards are claimed. */
import { TimerUtils } from '../../core/util/TimerUtils';
import { ActivityState } from '../activity/ActivityState';

export interface OneYuanRecord {
  activityId: string;
  hasPurchased: boolean;
  buyTime?: bigint;
  claimedRefIds?: number[];
}

type Kind = 'oneYuanPurchase' | 'oneYuanNoble' | 'oneYuanDisappear';

export class OneYuanState extends ActivityState {
  private record: OneYuanRecord | null = null;

  constructor(
    activityId: string,
    private readonly kind: Kind,
  ) {
    super(activityId);
  }

  take(record: OneYuanRecord) {
    this.record = record;
  }

  get isBought() {
    return !!this.record?.hasPurchased;
  }

  /** Returns 1 on the day of the purchase, 2 on the day after it, and 0 if the player hasn't bought the gift. */
  getRewardDay() {
    return this.isBought ? TimerUtils.getStartDay(Number(this.record?.buyTime ?? 0)) : 0;
  }

  isClaimed(day: number) {
    return !!this.record?.claimedRefIds?.includes(day);
  }

  isDue(day: number) {
    return this.getRewardDay() >= day && !this.isClaimed(day);
  }

  getChaseRefs() {
    return this.rows(`${this.kind}Ref`);
  }

  getOneYuanPurchaseConfigRef() {
    return this.rows(`${this.kind}ConfigRef`).find(({ refId }) => refId === 1);
  }

  isAllReward() {
    if (this.kind === 'oneYuanDisappear') return this.isBought;
    return this.getChaseRefs().every(({ refId }) => this.isClaimed(refId));
  }

  override get fnId() {
    return Number(this.getOneYuanPurchaseConfigRef()?.fnRefId ?? 0);
  }

  override get isDone() {
    return this.isAllReward() || this.isMissed;
  }

  /** True if the player hasn't bought the gift, and it is no longer sold. Only gifts with a countdown end this way. */
  private get isMissed() {
    return this.kind === 'oneYuanPurchase' && !this.isBought && TimerUtils.serverTime >= (this.info?.endTime ?? 0);
  }
}
