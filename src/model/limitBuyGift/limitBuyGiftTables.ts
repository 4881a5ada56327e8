/** The tables that a limit-buy gift activity brings. */
import type { PackSettings } from '../activity/PackActivityState';

export enum LimitBuyGiftType {
  Free = 0,
  Money = 1,
  Item = 2,
}

export interface LimitBuyGiftActivityRef {
  refId: number;
  name: string;
  type: LimitBuyGiftType;
  limitCount: number;
  reward: string;
  /** An item string: the price of one. */
  cost: string;
  productId: number;
  /** For so many days a purchase brings the reward; 0 for at once. */
  rewardDay: number | string;
  /** The tab that lists it, from 0. */
  clientPage: number;
  /** What must have been bought before: "3_2#4_1" is gift 3 twice and gift 4 once. */
  preGift: string;
  vipLevel: number;
  labelContent: string;
  labelPath: string;
  /** A free one may ask for an advertisement. */
  watchAd?: number;
}

export interface LimitBuyGiftActivityConfigRef extends PackSettings {
  /** The tabs' labels. */
  subTab: readonly string[];
}

declare global {
  interface ActivityTables {
    limitBuyGiftActivityRef: LimitBuyGiftActivityRef;
    limitBuyGiftActivityConfigRef: LimitBuyGiftActivityConfigRef;
  }
}
