/**
 * Data tables of the treasure tasks (周天进宝), a timed activity where players do tasks for rewards. The server sends these
 * tables together with the activity's other data.
 */
export interface ZhouTianJinBaoRef {
  refId: number;
  desc: string;
  /** JSON text that says what the player has to do, and how often. */
  finishCondition: string;
  reward: string;
  /** Id of the link (`eGetWay`) to the screen where the player does the task. */
  targetLocation: number;
}

/** Settings of the activity. They are in the data row with the id 1. */
export interface ZhouTianJinBaoConfigRef {
  refId: number;
  desc1: string;
  desc2: string;
  /** Id of the feature whose button on the city screen opens the activity. */
  fnRefId: number | string;
}

declare global {
  interface ActivityTables {
    zhouTianJinBaoRef: ZhouTianJinBaoRef;
    zhouTianJinBaoConfigRef: ZhouTianJinBaoConfigRef;
  }
}
