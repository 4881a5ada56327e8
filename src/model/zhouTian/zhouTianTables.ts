/** The tables that tasks for treasure bring. */
export interface ZhouTianJinBaoRef {
  refId: number;
  desc: string;
  /** A JSON text, as in the tables of tasks. */
  finishCondition: string;
  reward: string;
  /** The jump to where it is done. */
  targetLocation: number;
}

/** The row 1 has the settings. */
export interface ZhouTianJinBaoConfigRef {
  refId: number;
  desc1: string;
  desc2: string;
  /** Its door in the city. */
  fnRefId: number | string;
}

declare global {
  interface ActivityTables {
    zhouTianJinBaoRef: ZhouTianJinBaoRef;
    zhouTianJinBaoConfigRef: ZhouTianJinBaoConfigRef;
  }
}
