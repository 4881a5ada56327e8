/** The tables that this hub of offers brings. Rewards and prices are item strings, conditions JSON texts. */
import type { eShzfType } from '../../core/defs/eShzfType';

export interface ShzfTypeRef {
  /** The tab: the exchange, days with a recharge, or a list of tasks. */
  refId: eShzfType;
  name: string;
  order: number;
  /** 0 shows it. */
  open: number;
  iconBom: string;
  /** Shown above its rows. */
  iconTop: string;
  desc: string;
}

export interface ShzfTaskRef {
  refId: number;
  /** The tab that lists it. */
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
  /** So many may be had. */
  num: number;
  type: ShzfPrice;
  productId: number;
  diamond: string;
  reward: string;
  /** The weekdays on which it is offered, from 1 Monday to 7 Sunday; every day where it names none. */
  option?: readonly number[];
}

export interface ShzfRechargeCountRef {
  refId: number;
  /** The kind of recharge. */
  type: number;
  /** So many days with one. */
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
