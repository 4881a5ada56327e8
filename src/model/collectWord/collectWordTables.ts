/** The tables of collecting words. */
export interface CollectWordConfigRef {
  refId: number;
  bg: string;
  /** Its rules, as markup. */
  desc: string;
  /** How many seconds pass before the same word can be asked of the same player again. */
  askCDTime: number;
  /** How many applications of each kind are listed, and how many entries of the log. */
  askApplyCount: number;
  swapLogCount: number;
}

export interface CollectWordExchangeRef {
  refId: number;
  /** The words that make the set. */
  cost: string;
  reward: string;
  /** How often it can be exchanged. */
  count: number;
}

declare global {
  interface ActivityTables {
    collectWordConfigRef: CollectWordConfigRef;
    collectWordExchangeRef: CollectWordExchangeRef;
    collectWordRandomRef: { refId: number };
  }
}
