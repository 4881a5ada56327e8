/**
 * Data tables of limited packs (限购礼包), which each player can buy only a few times. The server sends these tables with
 * the activity.
 */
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
  /** Price of one pack, as an item string such as "1_100002_50" for 50 diamonds. */
  cost: string;
  productId: number;
  /** For how many days the pack gives its reward, once a day. 0 if it gives the reward only once, immediately. */
  rewardDay: number | string;
  /** Index of the tab that lists the pack. */
  clientPage: number;
  /** Packs that the player must have bought before: "3_2#4_1" means pack 3 twice and pack 4 once. */
  preGift: string;
  vipLevel: number;
  labelContent: string;
  labelPath: string;
  /** 1 if the player gets this free pack only after watching an advertisement. */
  watchAd?: number;
}

export interface LimitBuyGiftActivityConfigRef extends PackSettings {
  /** Labels of the tabs. */
  subTab: readonly string[];
}

declare global {
  interface ActivityTables {
    limitBuyGiftActivityRef: LimitBuyGiftActivityRef;
    limitBuyGiftActivityConfigRef: LimitBuyGiftActivityConfigRef;
  }
}
