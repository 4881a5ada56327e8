/** Data tables of the word collection (集字纳福): settings, and the phrases that players exchange for rewards. */
export interface CollectWordConfigRef {
  refId: number;
  bg: string;
  /** Rules for the players, as markup. */
  desc: string;
  /** Seconds until the player can ask the same player for the same word again. */
  askCDTime: number;
  /** Maximum number of unanswered requests in the list, and also the maximum number of answered ones. */
  askApplyCount: number;
  /** Maximum number of entries in the log. */
  swapLogCount: number;
}

export interface CollectWordExchangeRef {
  refId: number;
  /** The words of the phrase, as item strings. */
  cost: string;
  reward: string;
  /** How many times the phrase can be exchanged. */
  count: number;
}

declare global {
  interface ActivityTables {
    collectWordConfigRef: CollectWordConfigRef;
    collectWordExchangeRef: CollectWordExchangeRef;
    collectWordRandomRef: { refId: number };
  }
}
