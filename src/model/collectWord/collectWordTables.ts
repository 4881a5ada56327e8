/** Data tables of the word collection (集字纳福), where players collect words and exchange whole phrases for rewards. */
export interface CollectWordConfigRef {
  refId: number;
  bg: string;
  /** Rules for the players, as markup. */
  desc: string;
  /** Seconds until the player can ask the same person for the same collected word again. */
  askCDTime: number;
  /**
   * Maximum number of unanswered requests for collected words that the screen lists. The same limit applies to answered
   * requests.
   */
  askApplyCount: number;
  /** How many entries the log shows. The log lists collected words (items) that the player has given or received. */
  swapLogCount: number;
}

export interface CollectWordExchangeRef {
  refId: number;
  /** Collected words that the phrase costs. Words are items: "1_201340_1,1_201341_1" means one each of two words. */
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
