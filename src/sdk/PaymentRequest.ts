/** What is bought, as the purchase hands it to the channel, and as the channel hears of it. */
export interface PaymentRequest {
  /** In the channel's own unit. */
  amount: number;
  productId: string;
  channelRechargeId: string;
  productName: string;
  productDesc: string;
  exchange: number;
  /** The game server's order. */
  gameOrderId: string;
  /** Where the channel tells of the payment; may be empty. */
  notifyUrl: string;
  /** Empty unless the channel wants one made by the server. */
  sign: string;
  other?: unknown;
}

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
  /** The game server's order. */
  custom: string;
  exchange: number;
  otherInfo?: unknown;
  timeStamp: number;
  vipLevel: number;
  power: number;
  notifyUrl: string;
  sign: string;
}
