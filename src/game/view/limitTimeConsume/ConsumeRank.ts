/**
 * Base class that provides the data for the screens of an item contest, where players use special items to reach a
 * better rank. One subclass is for contests on one server, the other for cross-server contests.
 */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { ItemVO } from '../../../model/item/ItemVO';
import type { KFChallengeRankListPersonVO } from '../../../model/kfRankActivity/KFChallengeRankListPersonVO';
import type { KFChallengeRankListServerVO } from '../../../model/kfRankActivity/KFChallengeRankListServerVO';
import type { Tier } from '../rankActivity/item/RankTierItem';

/** Data of a list entry: an item that the player can buy, exchange or choose. */
export interface ConsumeLine {
  goods: ItemVO;
  /** Text below the item's name. May have markup, like the descriptions of items. */
  aside: string;
  /** Score for using one of the items. */
  score?: number;
  price?: { icon: string; count: string | number };
  button: string;
  /** True if the player can't buy this item any more. */
  isDone: boolean;
  hasBadge?: boolean;
  act(): unknown;
}

export interface ConsumePlace {
  name: string;
  /** 0 or less if there is no rank yet. */
  rank: number;
  score: number;
}

export interface ConsumeClaim {
  /** Rank as text. Empty if there is no rank yet. */
  place: string;
  isVisible: boolean;
  isOpen: boolean;
  label: string;
}

export type ConsumeRow = KFChallengeRankListPersonVO | KFChallengeRankListServerVO;

const { p45: MONTH, p46: DAY_OF_MONTH, p71: DAYS } = Lang;
const ONE_DAY = TimerUtils.oneDayMilliseconds;

export abstract class ConsumeRank {
  /** Key of the player's setting for using ten items at once. The server stores this setting. */
  abstract readonly tenKey: string;

  constructor(readonly activityId: string) {}

  get activity() {
    return DynamicActivityProxy.re.getActivityVOById(this.activityId);
  }

  get hasEnded() {
    return (this.activity?.endTime ?? 0) < TimerUtils.serverTime;
  }

  // ---- look, and items that add score

  abstract get look(): { bg: string; desc: string; title: string } | undefined;
  abstract get shop(): ConsumeLine[];
  /** Items in the player's bag that add to the player's score in this contest when they are used. */
  abstract get owned(): readonly ItemVO[];
  abstract get hasShopBadge(): boolean;
  /** Returns the score for using one of these items, or undefined if only its description tells the score. */
  scoreOf?(refId: number): number | undefined;
  abstract use(refId: number, count: number): unknown;

  // ---- exchanging points for items

  abstract get points(): string;
  abstract get exchanges(): ConsumeLine[];
  /** Time until which points can be exchanged. */
  abstract get exchangeEnd(): number;

  // ---- ranks and rewards: tab 0 is for players, tab 1 for servers

  abstract fetch(): unknown;
  abstract places(tab: number): readonly ConsumeRow[];
  abstract own(tab: number): ConsumePlace;
  abstract tiers(tab: number): Tier[];
  abstract claimOf(tab: number): ConsumeClaim;
  abstract claim(tab: number): unknown;
}

const dateText = (time: number) => TimerUtils.timeFormat(time, `MM${MONTH}dd${DAY_OF_MONTH} hh:mm:ss`);
export const periodText = ({ startTime, endTime }: { startTime: number; endTime: number }) =>
  `${dateText(startTime)} - ${dateText(endTime)}`;

/** Formats the time left as days, hours, minutes and seconds. `left` is in milliseconds. */
export const leftText = (left: number) => TimerUtils.leftTime(left, `dd${DAYS} hh:mm:ss`);

/** Formats the time left, without the number of days if less than one day is left. */
export const shortLeftText = (left: number) =>
  left > ONE_DAY ? leftText(left) : TimerUtils.leftTime(left, 'hh:mm:ss');

/**
 * Opens the dialog where the player chooses how many items to buy. If the price is in points, `points` is how many
 * points the player has.
 */
export function askForCount(
  goods: ItemVO,
  price: ItemVO,
  most: number,
  confirm: (count: number) => unknown,
  points?: number,
) {
  const isExchange = points !== undefined;
  const title = isExchange ? Lang.p345 : undefined;
  ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [
    goods,
    price,
    confirm,
    null,
    most,
    isExchange,
    title,
    isExchange,
    points,
  ]);
}
