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
   * Maximum number of open requests on the screen, and also of answered ones. In these requests, players ask each other
   * for collected words (items).
   */
  askApplyCount: number;
  /**
   * How many entries the log shows. It lists the collected words (items) that the player has given away or received.
   */
  swapLogCount: number;
}

export interface CollectWordExchangeRef {
  refId: number;
  /** Words that players exchange for `reward`. Words are items: "1_201340_1,1_201341_1" means one each of two words. */
  cost: string;
  reward: string;
  /** How many times the player can make this exchange. */
  count: number;
}

declare global {
  interface ActivityTables {
    collectWordConfigRef: CollectWordConfigRef;
    collectWordExchangeRef: CollectWordExchangeRef;
    collectWordRandomRef: { refId: number };
  }
}
