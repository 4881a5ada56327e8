/** Data tables of the word collection (集字纳福), where players collect words and exchange whole phrases for rewards. */
export interface CollectWordConfigRef {
  refId: number;
  bg: string;
  /** Rules for the players, as markup. */
  desc: string;
  /** Seconds until the player can ask the same person for the same collected word again. */
  askCDTime: number;
  /**
   * The screen lists at most this many unanswered requests for collected words, and at most this many answered ones.
   */
  askApplyCount: number;
  /** Maximum number of entries in the log of collected words that the player has given or received. */
  swapLogCount: number;
}

export interface CollectWordExchangeRef {
  refId: number;
  /** Words that the player must have collected for this phrase, as item strings. */
  cost: string;
  reward: string;
  /** How many times the player can exchange this phrase for the reward. */
  count: number;
}

declare global {
  interface ActivityTables {
    collectWordConfigRef: CollectWordConfigRef;
    collectWordExchangeRef: CollectWordExchangeRef;
    collectWordRandomRef: { refId: number };
  }
}
