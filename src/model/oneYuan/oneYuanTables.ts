/** The tables that one-yuan offers bring. */
export interface OneYuanDayRef {
  /** The day on which it can be claimed, counted from the purchase; 1 is that day. */
  refId: number;
  name: string;
  reward: string;
  /** 1 for what stands out. */
  mark?: number;
}

export interface OneYuanConfigRef {
  refId: number;
  /** The function whose icon and jump lead to it. */
  fnRefId: number;
  productId: number;
  /** The title, where it isn't the activity's name. */
  displayName?: string;
  reminder: string;
  /** A large picture, and where it stands: "scale_x_y". */
  spine?: string;
  pos?: string;
  /** What is said beside it. */
  desc1?: string;
  desc2?: string;
  /** What it would cost otherwise, in yuan. */
  originalPrice?: number;
  /** Who may buy it. */
  vipLevel?: number;
}

declare global {
  interface ActivityTables {
    oneYuanPurchaseRef: OneYuanDayRef;
    oneYuanPurchaseConfigRef: OneYuanConfigRef;
    oneYuanNobleRef: OneYuanDayRef;
    oneYuanNobleConfigRef: OneYuanConfigRef;
    oneYuanDisappearRef: OneYuanDayRef;
    oneYuanDisappearConfigRef: OneYuanConfigRef;
  }
}
