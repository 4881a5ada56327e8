/** Data about a payment that the game passes to the platform's adapter. */
export interface PaymentRequest {
  /** Price. On most platforms, the unit is a hundredth of a yuan. */
  amount: number;
  productId: string;
  channelRechargeId: string;
  productName: string;
  productDesc: string;
  exchange: number;
  /** Order number from the game server. */
  gameOrderId: string;
  /** Address to which the platform reports the payment. Can be empty. */
  notifyUrl: string;
  /** Signature from the server. Empty on platforms that don't need it. */
  sign: string;
  other?: unknown;
}

/** Data about a payment that the adapter passes to the platform. It also describes the player. */
export interface PayInfo {
  openId: string;
  serverId: number;
  serverName: string;
  playerId: number;
  playerName: string;
  playerLevel: number;
  amount: number;
  productId: string;
  channelRechargeId: string;
  productName: string;
  productDesc: string;
  moneyType: number;
  /** Order number from the game server. */
  custom: string;
  exchange: number;
  otherInfo?: unknown;
  timeStamp: number;
  vipLevel: number;
  power: number;
  notifyUrl: string;
  sign: string;
}
