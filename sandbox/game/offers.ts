/**
 * Products that are sold for real money. Each feature exports its own as `offers`, and `features/recharge.ts` handles
 * the orders and payments.
 */
import type { CmdPayType } from '../../src/runtime/net/protocol/enums';
import { joined } from './allFeatures';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

export interface Product {
  /** Unique among the products of all features, because the client names only this id when it pays with soul jade. */
  id: number;
  name: string;
  /** Price in hundredths of the currency, such as cents. The price in soul jade is the same number. */
  price: number;
  vipExp?: number;
  /** Additional items, as an item string. Products that give soul jade contain them only at the first purchase. */
  extraReward?: string;
  /** Title on the top-up screens. */
  title?: string;
  icon?: string;
  /** Position in the list of products on the top-up screens. */
  order?: number;
  /** Text that is shown in place of the price. */
  desc?: string;
  diamonds?: number;
  giftDiamonds?: number;
  /** 1: the player chooses between money and soul jade; 2: only money; 3: only soul jade. */
  tokenType?: 1 | 2 | 3;
}

export interface Offer {
  products: readonly Product[];
  /** Refuses a product that the player can't buy now. Runs before an order is made, and again before the payment. */
  check?(server: GameServer, player: Player, product: Product): void;
  /**
   * Gives the player the product, and sends the push that updates the feature's screen. Called once for each payment.
   */
  deliver(server: GameServer, player: Player, product: Product): void;
}

export type Offers = Partial<Record<CmdPayType, Offer>>;

/** Returns the products of all features, with their payment types. */
export function products(): (Product & { payType: CmdPayType })[] {
  return Object.entries(joined.offers).flatMap(([type, offer]) =>
    (offer?.products ?? []).map((product) => ({ ...product, payType: Number(type) })),
  );
}
