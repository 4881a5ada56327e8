/** What is sold for money: a feature exports `offers`, and orders, payments and the operator's list find them there. */
import type { CmdPayType } from '../../src/runtime/net/protocol/enums';
import { joined } from './allFeatures';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

export interface Product {
  /** Its own among all offers: soul jade pays for a product without naming the offer. */
  id: number;
  name: string;
  /** In hundredths of the currency, and in soul jade. */
  price: number;
  vipExp?: number;
  /** Items that come on top, as an item string; soul jade brings them with its first purchase only. */
  extraReward?: string;
  /** What the recharge pages show. */
  title?: string;
  icon?: string;
  order?: number;
  /** Stands in place of the price. */
  desc?: string;
  diamonds?: number;
  giftDiamonds?: number;
  /** 1 lets her choose between money and soul jade, 2 is money only, 3 soul jade only. */
  tokenType?: 1 | 2 | 3;
}

export interface Offer {
  products: readonly Product[];
  /** Refuses what she may not buy now: asked before an order is made, and again before its money is taken. */
  check?(server: GameServer, player: Player, product: Product): void;
  /** Hands the goods out, once for each payment, and tells of them by the offer's own broadcast. */
  deliver(server: GameServer, player: Player, product: Product): void;
}

export type Offers = Partial<Record<CmdPayType, Offer>>;

/** Everything on sale, with the pay type of its offer. */
export function products(): (Product & { payType: CmdPayType })[] {
  return Object.entries(joined.offers).flatMap(([type, offer]) =>
    (offer?.products ?? []).map((product) => ({ ...product, payType: Number(type) })),
  );
}
