/**
 * Data tables of the fortune festival (四海招福), where players do tasks and exchange items for rewards.
 * Rewards and prices are item strings ("1_100002_50" is 50 diamonds), conditions are JSON texts.
 */
import type { eShzfType } from '../../core/defs/eShzfType';

export interface ShzfTypeRef {
  refId: eShzfType;
  name: string;
  order: number;
  /** 0 if the tab is shown. */
  open: number;
  iconBom: string;
  /** Picture above the tab's list. */
  iconTop: string;
  desc: string;
}

export interface ShzfTaskRef {
  refId: number;
  /** Tab that lists the task. */
  type: eShzfType;
  taskdesc: string;
  finshConditior: string;
  reward: string;
}

export enum ShzfPrice {
  Free = 0,
  Money = 1,
  Items = 2,
}

export interface ShzfExchangeRef {
  refId: number;
  name: string;
  /** How many times the player can get this offer. */
  num: number;
  type: ShzfPrice;
  /** Product that is sold for real money. Used if `type` is `Money`. */
  productId: number;
  /** Price in items: "1_100002_50" means 50 diamonds. Used if `type` is `Items`. */
  diamond: string;
  reward: string;
  /**
   * Weekdays on which the offer is available, from 1 (Monday) to 7 (Sunday). Every day if the list is missing or empty.
   */
  option?: readonly number[];
}

export interface ShzfRechargeCountRef {
  refId: number;
  /** Id of the reward's group in `shzfRechargeRef`. All rewards of a group require the same daily payment. */
  type: number;
  /** The player gets the reward after making the required daily payment on this many days. */
  day: number;
  title: string;
  reward: string;
}

declare global {
  interface ActivityTables {
    shzfConfigRef: { refId: number; fnRefId: number | string };
    shzfTypeRef: ShzfTypeRef;
    shzfTaskRef: ShzfTaskRef;
    shzfExchangeRef: ShzfExchangeRef;
    shzfRechargeRef: { refId: number; name: string };
    shzfRechargeCountRef: ShzfRechargeCountRef;
  }
}
