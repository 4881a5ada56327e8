/** A consumption rank as its screens read it: that of one server and that across servers tell the same things in their own ways. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { ItemVO } from '../../../model/item/ItemVO';
import type { KFChallengeRankListPersonVO } from '../../../model/kfRankActivity/KFChallengeRankListPersonVO';
import type { KFChallengeRankListServerVO } from '../../../model/kfRankActivity/KFChallengeRankListServerVO';
import type { Tier } from '../rankActivity/item/RankTierItem';

/** Something to buy or to exchange. */
export interface ConsumeLine {
  goods: ItemVO;
  aside: string;
  price?: { icon: string; count: string | number };
  button: string;
  isDone: boolean;
  hasBadge?: boolean;
  act(): unknown;
}

export interface ConsumePlace {
  name: string;
  /** 0 or below without one. */
  rank: number;
  score: number;
}

export interface ConsumeClaim {
  /** As her place is told. */
  place: string;
  isVisible: boolean;
  isOpen: boolean;
  label: string;
}

export type ConsumeRow = KFChallengeRankListPersonVO | KFChallengeRankListServerVO;

const { p45: MONTH, p46: DAY_OF_MONTH, p71: DAYS } = Lang;
const ONE_DAY = TimerUtils.oneDayMilliseconds;

export abstract class ConsumeRank {
  /** Under which name her choice of ten at once is kept. */
  abstract readonly tenKey: string;

  constructor(readonly activityId: string) {}

  get activity() {
    return DynamicActivityProxy.re.getActivityVOById(this.activityId);
  }

  get hasEnded() {
    return (this.activity?.endTime ?? 0) < TimerUtils.serverTime;
  }

  // ---- what scores

  abstract get look(): { bg: string; desc: string; title: string } | undefined;
  abstract get shop(): ConsumeLine[];
  abstract get owned(): readonly ItemVO[];
  abstract get hasShopBadge(): boolean;
  abstract use(refId: number, count: number): unknown;

  // ---- points

  abstract get points(): string;
  abstract get exchanges(): ConsumeLine[];
  /** Until when they can be exchanged. */
  abstract get exchangeEnd(): number;

  // ---- places: hers, or with 1 that of her city

  abstract fetch(): unknown;
  abstract places(tab: number): readonly ConsumeRow[];
  abstract own(tab: number): ConsumePlace;
  abstract tiers(tab: number): Tier[];
  abstract claimOf(tab: number): ConsumeClaim;
  abstract claim(tab: number): unknown;
}

const dateText = (time: number) => TimerUtils.timeFormat(time, `MM${MONTH}dd${DAY_OF_MONTH} hh:mm:ss`);
/** From when to when. */
export const periodText = ({ startTime, endTime }: { startTime: number; endTime: number }) =>
  `${dateText(startTime)} - ${dateText(endTime)}`;

export const leftText = (left: number) => TimerUtils.leftTime(left, `dd${DAYS} hh:mm:ss`);

/** What is left of a day is told without it. */
export const shortLeftText = (left: number) =>
  left > ONE_DAY ? leftText(left) : TimerUtils.leftTime(left, 'hh:mm:ss');

/** Asks how many she wants. `points` is what she holds where the price is no item. */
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
