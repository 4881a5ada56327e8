/**
 * The player's state in an activity that sells big packs of items (锦绣大礼, 驰骋大礼): which tabs of the activity's screen are
 * visible, and how often the player has bought each pack.
 */
import { Day, Second } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdBigGiftVO } from '../../gen/proto/bigGift_pb';
import { ActivityState } from '../activity/ActivityState';

/** Tab of the screen that sells big packs of items. */
export interface BigTypeRef {
  refId: number;
  name: string;
  order: number;
}

export interface BigGiftRef {
  refId: number;
  /** Tab that shows the pack. If several packs have the same tab, only the first one is visible. */
  type: number;
  /** Pack that the player must buy before this one appears, 0 for none. */
  unlockRefId: number;
  /** First and last day of the activity on which the pack is sold, such as "2_3". Empty if it is always sold. */
  openDays: string;
  /** Number of the pack's design, from 1 to 4. It decides the backgrounds and the colour of the name. */
  style: number;
  title: string;
  spine: string;
  /** Scale and position of the picture `spine`, as "scale_x_y". */
  pos: string;
  name: string;
  reward: string;
  productId: number;
  /** How many times a player can buy this pack during the activity. */
  count: number;
}

/** Settings of the activity. `icon` and `name` are the picture and the text of its button on the city screen. */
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

  /** Updates how often the player has bought packs. Packs that the server doesn't send stay as they are. */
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

  /** Returns the visible tabs in their order. A tab stays visible after the last day on which its pack is sold. */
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

  /** Returns the time at which the sale of the pack ends. */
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
