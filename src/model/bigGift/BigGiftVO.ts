/** The big gift packs of one activity, tab by tab, and how many of each the player has. */
import { Day, Second } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdBigGiftVO } from '../../gen/proto/bigGift_pb';
import { ActivityState } from '../activity/ActivityState';

/** A tab. */
export interface BigTypeRef {
  refId: number;
  name: string;
  order: number;
}

export interface BigGiftRef {
  refId: number;
  /** The tab, which shows its first pack. */
  type: number;
  /** What must be bought before the tab shows, 0 for nothing. */
  unlockRefId: number;
  /** "2_3": the tab belongs to these days of the activity; empty for all. */
  openDays: string;
  /** Its backgrounds and the colour of its name, from 1 to 4. */
  style: number;
  title: string;
  spine: string;
  /** Where the figure stands: "scale_x_y". */
  pos: string;
  name: string;
  reward: string;
  productId: number;
  /** So many can be bought. */
  count: number;
}

/** Picture and name are those of its icon in the city. */
export interface BigConfigRef {
  fnId: number | string;
  icon: string;
  name: string;
}

declare global {
  interface ActivityTables {
    bigConfigRef: BigConfigRef;
    bigTypeRef: BigTypeRef;
    bigGiftRef: BigGiftRef;
  }
}

export interface BigGiftTab {
  type: BigTypeRef;
  gift: BigGiftRef;
}

export class BigGiftVO extends ActivityState {
  private readonly buyCounts = new Map<number, number>();

  /** Takes what the server tells; packs that it doesn't name stay as they were. */
  setDate({ infos }: CmdBigGiftVO) {
    for (const { refId, buyCount } of infos) this.buyCounts.set(refId, buyCount);
  }

  override get fnId() {
    return Number(this.rows('bigConfigRef')[0]?.fnId ?? 0);
  }

  override get isDone() {
    return this.rows('bigGiftRef').every((gift) => this.isSoldOut(gift));
  }

  isSoldOut({ refId, count }: BigGiftRef) {
    return this.getBuyCount(refId) >= count;
  }

  getBuyCount(refId: number) {
    return this.buyCounts.get(refId) ?? 0;
  }

  /** In their order; those whose days are over stay. */
  getTabs(): BigGiftTab[] {
    const tabs = this.rows('bigTypeRef').flatMap((type) => {
      const gift = this.rows('bigGiftRef').find((row) => row.type === type.refId);
      return gift && this.isListed(gift) ? { type, gift } : [];
    });
    return tabs.sort((a, b) => a.type.order - b.type.order);
  }

  private isListed({ unlockRefId, openDays }: BigGiftRef) {
    const [first = 0] = daysOf(openDays);
    return (!unlockRefId || this.getBuyCount(unlockRefId) > 0) && (this.info?.day ?? 0) >= first;
  }

  /** When its sale ends. */
  endOf({ openDays }: BigGiftRef) {
    const { startTime = 0, endTime = 0 } = this.info ?? {};
    const [, last] = daysOf(openDays);
    return last ? Math.min(endTime, startTime + last * Day - Second) : endTime;
  }

  isOver(gift: BigGiftRef) {
    const [, last = Number.POSITIVE_INFINITY] = daysOf(gift.openDays);
    return (this.info?.day ?? 0) > last || this.endOf(gift) <= TimerUtils.serverTime;
  }
}

const daysOf = (openDays: string) => (openDays ? openDays.split('_').map(Number) : []);
