/** The tables that an observatory brings. */
import type { EObservatoryShopType } from '../../core/defs/EObservatoryShopType';
import type { DialogueRef } from '../plot/config/DialogueRefMgr';

/** Its settings: one row. */
export interface ObservatoryConfigRef {
  refId: number;
  /** The function that it stands behind. */
  fnId: number;
  /** How it looks: a theme from 1 to 8. */
  type: number;
  /** What its welfare is called by. */
  title: string;
  /** Its first three characters stand on the encore's entry. */
  name: string;
  /** Opens the paid levels. */
  productId: number;
  /** Who has this suit whole may hold a feast. */
  suitRefId: number;
  /** The stars that fill its track. */
  itemRefId: number;
  /** 1 where it has neither a rank nor feasts. */
  feedback: number;
  /** The contest across servers that is its rank; 0 for that of the own server. */
  kfRefId: number;
  /** What a feast has for its guests, and what one guest may take from all of them. */
  giftCount: number;
  giftGetCount: number;
  /** How long a feast lasts, in minutes. */
  feastTime: number;
  /** Between two calls of a host to everybody, in minutes. */
  inviteTime: number;
  /** An item string: the price of one more reading. */
  astrologyCost: string;
}

/** A level of the star track. */
export interface ObservatoryEasyPassRef {
  level: number;
  needExp: number;
  /** 1 for the paid ones. */
  active: number;
  reward: string;
}

export interface ObservatoryShopRef {
  refId: number;
  type: EObservatoryShopType;
  name: string;
  reward: string;
  /** Empty for what is free or sold for money. */
  cost: string;
  /** How many she may buy. */
  count: number;
  productId: number;
  /** 1 where the limit is a day's. */
  resetType: number;
}

export interface ObservatorySignRef {
  /** From 1 to 7. */
  day: number;
  reward: string;
}

export interface ObservatoryTaskRef {
  refId: number;
  desc: string;
  /** A JSON text, as in the tables of tasks. */
  condition: string;
  /** A jump id, 0 for none. */
  targetLocation: number;
  reward: string;
}

export interface ObservatoryStageRef {
  refId: number;
  barrierName: string;
  /** 1 for a scene of the story, 2 for a contest. */
  type: number;
  desc: string;
  /** 0 before the first and behind the last. */
  preStageRefId: number;
  nextStageRefId: number;
  /** A dialogue or, for a contest, what it wishes for. */
  conditionRefId: number;
  /** An item string: what a challenge takes once the free ones are used up. */
  cost: string;
  /** How many of the observatory's stars each star of the verdict brings, before the reading's word. */
  starCount: number;
  /** What comes with each besides. */
  reward: string;
}

export interface ObservatoryAstrologyRef {
  refId: number;
  /** The guest, one of the talents. */
  omieId: number;
  question: string;
}

declare global {
  interface ActivityTables {
    observatoryConfigRef: ObservatoryConfigRef;
    observatoryEasyPassRef: ObservatoryEasyPassRef;
    observatoryShopRef: ObservatoryShopRef;
    observatorySignRef: ObservatorySignRef;
    observatoryTaskRef: ObservatoryTaskRef;
    observatoryStageRef: ObservatoryStageRef;
    observatoryAstrologyRef: ObservatoryAstrologyRef;
    observatoryDialogueRef: DialogueRef;
  }
}
