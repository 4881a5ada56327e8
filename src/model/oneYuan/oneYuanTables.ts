/** Data tables of the one-yuan gifts (一元好礼): players pay one yuan for rewards on one or several days. */
export interface OneYuanDayRef {
  /** Day from which the reward can be claimed. Day 1 is the day of the purchase. */
  refId: number;
  name: string;
  reward: string;
  /** 1 if the reward is highlighted. */
  mark?: number;
}

export interface OneYuanConfigRef {
  refId: number;
  /** Feature (`eFnId`) whose button and links open the screen where players buy this gift. */
  fnRefId: number;
  productId: number;
  /** Title of the screen. If there is none, the screen shows the name of the activity. */
  displayName?: string;
  reminder: string;
  /** Path of a large picture at the top of the screen. */
  spine?: string;
  /** Scale and location of the large picture, as "scale_x_y". */
  pos?: string;
  /** First text beside the large picture. */
  desc1?: string;
  /** Second text beside the large picture. */
  desc2?: string;
  /** Usual price in yuan, which the screen shows for comparison. */
  originalPrice?: number;
  /** VIP level that players need to buy the gift. */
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
