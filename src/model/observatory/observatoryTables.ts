/** Data tables of the observatory (观星), an activity where players do tasks and pass outfit contests to win a suit. */
import type { EObservatoryShopType } from '../../core/defs/EObservatoryShopType';
import type { DialogueRef } from '../plot/config/DialogueRefMgr';

/** Data row with the settings of the observatory activity. The data table has only this row. */
export interface ObservatoryConfigRef {
  refId: number;
  /** Feature (`eFnId`) that opens the observatory. */
  fnId: number;
  /** Theme from 1 to 8, which decides how the screens look. */
  type: number;
  /** Name of the observatory, shown in the title of the dialog for sign-in rewards and tasks. */
  title: string;
  /** Short name of the observatory. The screen for earlier activities (旧梦重裳) shows its first three characters. */
  name: string;
  /** Product that players buy to get additional rewards for collecting stars. */
  productId: number;
  /** Id of the suit of clothes that players can win here. Players who own the whole suit can hold a feast. */
  suitRefId: number;
  /** Item ID of the stars, which players collect in this activity. Collecting enough stars unlocks rewards. */
  itemRefId: number;
  /** 1 if the observatory has no ranking contest and no feasts. */
  feedback: number;
  /** ID of the observatory's ranking contest if players of several servers compete, otherwise 0. */
  kfRefId: number;
  /** Maximum number of gifts that all guests of a feast can take together. */
  giftCount: number;
  /** Maximum number of gifts that one player can take, counted over all feasts. */
  giftGetCount: number;
  /** How long a feast lasts, in minutes. */
  feastTime: number;
  /** Minutes before the host of a feast can invite all players again. */
  inviteTime: number;
  /** Price of one more attempt at reading the stars, such as "1_100002_50" for 50 diamonds. */
  astrologyCost: string;
}

/** Level of the star track. Players reach it by collecting stars, and claim its reward. */
export interface ObservatoryEasyPassRef {
  level: number;
  /** How many stars the player needs for this level. */
  needExp: number;
  /** 1 if players must pay real money to unlock this level. */
  active: number;
  reward: string;
}

export interface ObservatoryShopRef {
  refId: number;
  type: EObservatoryShopType;
  name: string;
  reward: string;
  /** Price, such as "1_100002_50" for 50 diamonds. Empty if the offer is free or sold for real money. */
  cost: string;
  /** How many times a player can buy the offer. */
  count: number;
  productId: number;
  /** 1 if `count` is a daily limit. Otherwise it is the limit for the whole activity. */
  resetType: number;
}

export interface ObservatorySignRef {
  /** Sign-in day from 1 to 7. */
  day: number;
  reward: string;
}

export interface ObservatoryTaskRef {
  refId: number;
  desc: string;
  /** Goal of the task as JSON text, such as {"type":"reading","target":3}. */
  condition: string;
  /** Link to the screen where players do the task (`eGetWay`), or 0. */
  targetLocation: number;
  reward: string;
}

export interface ObservatoryStageRef {
  refId: number;
  barrierName: string;
  /** 1 for a story scene, 2 for an outfit contest. */
  type: number;
  desc: string;
  /** ID of the stage before this one, or 0 for the first stage. */
  preStageRefId: number;
  /** ID of the stage after this one, or 0 for the last stage. */
  nextStageRefId: number;
  /** ID of the stage's dialogue or outfit contest. */
  conditionRefId: number;
  /** Price of one more attempt at this stage after the free attempts, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** Number of the observatory's stars that the player wins. It is multiplied by the contest result, from 1 to 3. */
  starCount: number;
  /**
   * Items that the player wins besides stars, such as "1_100002_50" for 50 diamonds. The contest result (1 to 3)
   * multiplies them.
   */
  reward: string;
}

export interface ObservatoryAstrologyRef {
  refId: number;
  /** ID of the talent (staff member) whose question the player answers by reading the stars. */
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
