/** Products that are sold for real money. Features list theirs in `offers`, where orders and payments find them. */
import type { CmdPayType } from '../../src/runtime/net/protocol/enums';
import { joined } from './allFeatures';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

export interface Product {
  /** No two offers may use the same id, because payments with soul jade name only the product. */
  id: number;
  name: string;
  /** In hundredths of the currency. Also the price in soul jade. */
  price: number;
  vipExp?: number;
  /** Additional items, as an item string. With soul jade, players get them only at the first purchase. */
  extraReward?: string;
  /** Title on the top-up screens. */
  title?: string;
  icon?: string;
  /** Position on the top-up screens. */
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
  /** Gives the player the product, once for each payment, and sends the push that belongs to this offer. */
  deliver(server: GameServer, player: Player, product: Product): void;
}

export type Offers = Partial<Record<CmdPayType, Offer>>;

/** Returns all products on sale, with the pay types of their offers. */
export function products(): (Product & { payType: CmdPayType })[] {
  return Object.entries(joined.offers).flatMap(([type, offer]) =>
    (offer?.products ?? []).map((product) => ({ ...product, payType: Number(type) })),
  );
}
