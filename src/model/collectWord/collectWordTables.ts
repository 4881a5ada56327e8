/** Data tables of the word collection (集字纳福), where players collect words and exchange whole phrases for rewards. */
export interface CollectWordConfigRef {
  refId: number;
  bg: string;
  /** Rules for the players, as markup. */
  desc: string;
  /**
   * Seconds that must pass before the player can ask the same person for the same word again. Words are items that
   * players collect and give to each other.
   */
  askCDTime: number;
  /**
   * Players can ask each other for words, which are items. The screen lists at most this many open requests, and at
   * most this many answered ones.
   */
  askApplyCount: number;
  /** How many entries the log of gifts shows. Players can give each other words, which are items in their bags. */
  swapLogCount: number;
}

export interface CollectWordExchangeRef {
  refId: number;
  /** Words that players exchange for `reward`. Words are items: "1_201340_1,1_201341_1" means one each of two words. */
  cost: string;
  reward: string;
  /** How many times the player can exchange the words in `cost` for `reward`. */
  count: number;
}

declare global {
  interface ActivityTables {
    collectWordConfigRef: CollectWordConfigRef;
    collectWordExchangeRef: CollectWordExchangeRef;
    collectWordRandomRef: { refId: number };
  }
}
