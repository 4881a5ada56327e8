/** Data tables of the word collection (集字纳福): settings, and the phrases that players exchange for rewards. */
export interface CollectWordConfigRef {
  refId: number;
  bg: string;
  /** Rules for the players, as markup. */
  desc: string;
  /** Seconds until the player can ask the same person for the same collected word again. */
  askCDTime: number;
  /** How many requests for words the list shows at most: this many unanswered ones, plus this many answered ones. */
  askApplyCount: number;
  /** Maximum number of entries in the log of words that players gave each other. */
  swapLogCount: number;
}

export interface CollectWordExchangeRef {
  refId: number;
  /** Words that the player must have collected for this phrase, as item strings. */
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
