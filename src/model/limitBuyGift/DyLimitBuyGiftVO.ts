/**
 * State of one activity that sells limited packs (限购礼包): each player can buy a pack only a few times. Contains the
 * player's purchases, and the daily rewards that they have claimed.
 */
import { Day } from '../../core/defs/Constants';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdLimitBuyGiftBuyInfo, CmdLimitBuyGiftDayInfo } from '../../gen/proto/limitBuyGift_pb';
import { PackActivityState } from '../activity/PackActivityState';
import {
  type LimitBuyGiftActivityConfigRef,
  type LimitBuyGiftActivityRef,
  LimitBuyGiftType,
} from './limitBuyGiftTables';

export class DyLimitBuyGiftVO extends PackActivityState {
  infoList: CmdLimitBuyGiftBuyInfo[] = [];
  dayInfoList: CmdLimitBuyGiftDayInfo[] = [];

  get refs() {
    return this.rows('limitBuyGiftActivityRef');
  }

  get refConfig(): LimitBuyGiftActivityConfigRef | undefined {
    return this.rows('limitBuyGiftActivityConfigRef')[0];
  }

  protected override get settings() {
    return this.refConfig;
  }

  /** Returns the unlocked packs of a tab. Packs that are sold out and have no daily rewards left come last. */
  getGifts(tab: number) {
    const rows = this.refs.filter((row) => row.clientPage === tab && this.isUnlocked(row));
    const isFinished = (row: LimitBuyGiftActivityRef) => this.isBoughtOut(row) && this.getDayCount(row) <= 0;
    return [...rows.filter((row) => !isFinished(row)), ...rows.filter(isFinished).reverse()];
  }

  private isUnlocked({ preGift }: LimitBuyGiftActivityRef) {
    const conditions = preGift ? preGift.split('#') : [];
    return conditions.map((text) => text.split('_').map(Number)).every(([id, count]) => this.getBuyCount(id) >= count);
  }

  isBoughtOut({ refId, limitCount }: LimitBuyGiftActivityRef) {
    return this.getBuyCount(refId) >= limitCount;
  }

  getBuyCount(refId: number) {
    return this.infoList.find((info) => info.refId === refId)?.buyCount ?? 0;
  }

  /**
   * Returns how many daily rewards of a pack the player hasn't claimed yet. -1 if the pack doesn't give daily rewards,
   * or if the player has never bought it.
   */
  getDayCount({ refId, rewardDay }: LimitBuyGiftActivityRef) {
    const info = this.dayInfoOf(refId);
    return info ? Number(rewardDay) - info.rewardDays : -1;
  }

  /**
   * Returns true if the player can claim a daily reward. There is one for each day since the purchase, and missed ones
   * can be claimed later.
   */
  getCanGet(refId: number) {
    const info = this.dayInfoOf(refId);
    const since = longToNumber(info?.buyTime);
    if (!info || !since) return false;
    const days = Math.floor((TimerUtils.getNowZeroPoint() - TimerUtils.zeroPoint(since)) / Day);
    return days >= info.rewardDays;
  }

  /**
   * Returns true if the player has claimed all daily rewards of the pack, and can buy it again. The server sets
   * `buyTime` to 0 after the last reward.
   */
  getCanNewBuy(refId: number) {
    const info = this.dayInfoOf(refId);
    return !!info && !longToNumber(info.buyTime);
  }

  getVip(refId: number) {
    return this.refs.find((row) => row.refId === refId)?.vipLevel ?? 0;
  }

  hasRedPoint() {
    return this.refs.some((row) => this.isWaiting(row));
  }

  hasRPByTab(tab: number) {
    return this.refs.some((row) => row.clientPage === tab && this.isWaiting(row));
  }

  /** Returns true if the player can get the pack for free, or can claim a daily reward. */
  isWaiting(row: LimitBuyGiftActivityRef) {
    const isFree = row.type === LimitBuyGiftType.Free && !this.isBoughtOut(row);
    return isFree || (this.getDayCount(row) > 0 && this.getCanGet(row.refId));
  }

  private dayInfoOf(refId: number) {
    return this.dayInfoList.find((info) => info.refId === refId);
  }

  /** Updates the data of one pack after a reply from the server. */
  merge(giftInfo?: CmdLimitBuyGiftBuyInfo, dayInfo?: CmdLimitBuyGiftDayInfo) {
    if (giftInfo) this.infoList = replaced(this.infoList, giftInfo);
    if (dayInfo) this.dayInfoList = replaced(this.dayInfoList, dayInfo);
  }
}

function replaced<Info extends { refId: number }>(list: readonly Info[], info: Info): Info[] {
  const isKnown = list.some(({ refId }) => refId === info.refId);
  return isKnown ? list.map((other) => (other.refId === info.refId ? info : other)) : [...list, info];
}
