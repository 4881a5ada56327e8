/** Server side of the top-up (充值) and of all other payments: makes orders, and delivers them when they are paid. */
import { eItem } from '../../../src/core/defs/eItem';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { goodsIdOf, type Payment } from '../../backend/cashier';
import { joined } from '../allFeatures';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error, GameError } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Offer, Product } from '../offers';
import type { Player } from '../Player';
import { sendLetter } from './email';

declare global {
  interface Deeds {
    /** Counts the real money that the player has paid, in hundredths of a yuan. */
    pay: true;
    /** Counts the player's payments in yuan, the unit in which tasks show them. */
    yuan: true;
  }
}

const NO_PRODUCT = 2301;
/** Milliseconds after which an order is deleted. */
const ORDER_TIME = 24 * 3_600_000;

interface Order {
  playerId: number;
  payType: CmdPayType;
  productId: number;
  since: number;
  isPaid: boolean;
  /** The platform's id of the payment. Only stored if the platform reported the payment without the order's own id. */
  payment?: string;
}

interface Payments {
  /** Total of all payments, in hundredths of a yuan. */
  total: number;
  /** Total of today's payments, in hundredths of a yuan. */
  today: number;
  /** How often each product was bought, by product id. */
  times: Record<number, number>;
}

export const handlers: Handlers = {
  [CmdCode.ProductInfo]: (_, { server, player }) => ({
    infos: Object.entries(payments(server, player).times).map(([key, times]) => ({ key, payTimes: BigInt(times) })),
  }),

  [CmdCode.GetGameOrderId]({ payType = CmdPayType.Diamond, productId = 0 }, { server, player }) {
    const { offer, product } = productOf(payType, productId);
    offer.check?.(server, player, product);
    const orders = server.world.state('orders', newOrders);
    const since = server.now();
    for (const [id, order] of Object.entries(orders.byId)) {
      if (order.since < since - ORDER_TIME) delete orders.byId[id];
    }
    const gameOrderId = `${player.playerId}_${++orders.last}`;
    orders.byId[gameOrderId] = { playerId: player.playerId, payType, productId, since, isPaid: false };
    return { gameOrderId };
  },

  [CmdCode.PaySoulJade]({ payType = CmdPayType.Diamond, productId = 0 }, call) {
    // Players can't buy soul jade with soul jade. They would get their soul jade back, and the product's extra items
    // for free.
    if (payType === CmdPayType.soulJadePay) throw error(NO_PRODUCT);
    const { offer, product } = productOf(payType, productId);
    offer.check?.(call.server, call.player, product);
    call.take([[eItem.SOUL_JADE, product.price]]);
    deliver(call.server, call.player, payType, product);
    return {};
  },
};

export const record: Feature['record'] = (player, server) => {
  const { total } = payments(server, player);
  const vipExp = player.items[eItem.VIP_EXP] ?? 0;
  return {
    accCharge: total / 100,
    cumulativeCharge: BigInt(total),
    cumulativeChargeDaily: BigInt(diamondsToday(server, player)),
    cumulativeChargeVipExp: BigInt(vipExp),
    vipExp: BigInt(vipExp),
  };
};

export const daily: Feature['daily'] = (server, player) => {
  payments(server, player).today = 0;
};

/** Makes a product that gives diamonds, and the same number of diamonds again as a gift. */
const doubled = (id: number, price: number, diamonds: number, extraReward?: string): Product => ({
  id,
  price,
  name: `${diamonds}钻石`,
  title: String(diamonds),
  icon: `diamond${id % 10}`,
  order: id,
  diamonds,
  giftDiamonds: diamonds,
  vipExp: price / 10,
  extraReward,
});

/**
 * Makes a product that gives soul jade. Soul jade always costs real money, even in apps where players pay for
 * everything else with soul jade.
 */
const jade = (id: number, price: number, extraReward?: string): Product => ({
  id,
  price,
  name: `${price}魂玉`,
  title: String(price),
  desc: `￥${price / 100}`,
  icon: `jade${id % 10}`,
  tokenType: 2,
  extraReward,
});

export const offers: Feature['offers'] = {
  [CmdPayType.DoubleDiamond]: {
    products: [
      doubled(1001, 600, 60),
      doubled(1002, 3_000, 300),
      doubled(1003, 6_800, 680),
      doubled(1004, 12_800, 1_280, '1_200118_1'),
      doubled(1005, 32_800, 3_280, '1_200118_3'),
      doubled(1006, 64_800, 6_480, '1_200118_8'),
    ],
    deliver(server, player, { diamonds = 0, giftDiamonds = 0, extraReward }) {
      server.give(player, [[eItem.DIAMONDS, diamonds + giftDiamonds]]);
      if (extraReward) server.give(player, extraReward);
    },
  },
  [CmdPayType.soulJadePay]: {
    products: [
      jade(1101, 600, '1_200118_1'),
      jade(1102, 3_000, '1_200118_2'),
      jade(1103, 9_800, '1_200118_5'),
      jade(1104, 19_800, '1_200118_10'),
      jade(1105, 32_800, '1_200118_15'),
      jade(1106, 64_800, '1_200118_30'),
    ],
    deliver(server, player, { id, price, extraReward }) {
      server.give(player, [[eItem.SOUL_JADE, price]]);
      if (extraReward && !payments(server, player).times[id]) server.give(player, extraReward);
    },
  },
};

/**
 * Delivers an order when its payment is reported. Delivers nothing more if the same payment is reported again.
 * Returns false if the payment must be refunded, because the order doesn't exist, costs something else, or can't be
 * delivered.
 */
export function pay(server: GameServer, gameOrderId: string, amount: number): boolean {
  const { byId } = server.world.state('orders', newOrders);
  const order = byId[gameOrderId];
  const player = order && server.world.byId(order.playerId);
  if (!player) return false;
  const { offer, product } = productOf(order.payType, order.productId);
  if (product.price !== amount) return false;
  if (order.isPaid) return true;
  // Refunds the payment if the player has bought the same pack with another order in the meantime, or if the offer is
  // over.
  if (!isOnSale(server, player, offer, product)) {
    delete byId[gameOrderId];
    sendLetter(server, player, {
      title: '退款通知',
      text: '“{0}”已不能购买，款项已原路退回。',
      values: [product.name],
    });
    return false;
  }
  // If the delivery fails, the order stays open, and is delivered when the payment is reported again.
  server.allOrNothing(player, () => deliver(server, player, order.payType, product));
  order.isPaid = true;
  return true;
}

function isOnSale(server: GameServer, player: Player, offer: Offer, product: Product) {
  try {
    offer.check?.(server, player, product);
    return true;
  } catch (refusal) {
    if (refusal instanceof GameError) return false;
    throw refusal;
  }
}

/**
 * Finds the order for a payment without an order number: the player's oldest open order for these goods. If the payment
 * is reported again, returns the same order.
 */
export function orderOf(server: GameServer, { payment, openId, goodsId }: Payment): string | undefined {
  const orders = Object.entries(server.world.state('orders', newOrders).byId);
  const playerId = server.world.byOpenId(openId)?.playerId;
  const isMeant = (order: Order) =>
    !order.isPaid && !order.payment && order.playerId === playerId && goodsIdOf(order.productId) === goodsId;
  const found = orders.find(([, order]) => order.payment === payment) ?? orders.find(([, order]) => isMeant(order));
  if (found) found[1].payment = payment;
  return found?.[0];
}

function deliver(server: GameServer, player: Player, payType: CmdPayType, product: Product) {
  productOf(payType, product.id).offer.deliver(server, player, product);
  const own = payments(server, player);
  own.times[product.id] = (own.times[product.id] ?? 0) + 1;
  if (product.vipExp) server.give(player, [[eItem.VIP_EXP, product.vipExp]]);
  // Soul jade counts as a payment when the player spends it, not when they buy it.
  if (payType !== CmdPayType.soulJadePay) {
    own.total += product.price;
    own.today += product.price;
    server.count(player, 'pay', product.price);
    server.count(player, 'yuan', product.price / 100);
  }
  const payChannelInfo = { key: String(product.id), payTimes: BigInt(own.times[product.id]) };
  server.tell(player, CmdCode.PaySuccess, { payChannelInfo });
}

function productOf(payType: CmdPayType, productId: number): { offer: Offer; product: Product } {
  const offer = joined.offers[payType];
  const product = offer?.products.find(({ id }) => id === productId);
  if (!offer || !product) throw error(NO_PRODUCT);
  return { offer, product };
}

const newOrders = () => ({ last: 0, byId: {} as Record<string, Order> });
/** Returns how much the player has paid in total, in hundredths of a yuan. */
export const paidBy = (server: GameServer, player: Player) => payments(server, player).total;

/** Returns how much the player has paid today, in hundredths of a yuan. */
export const paidToday = (server: GameServer, player: Player) => payments(server, player).today;

/**
 * Returns how many diamonds today's payments are worth. This is also how much VIP experience the player got for them.
 */
export const diamondsToday = (server: GameServer, player: Player) => Math.floor(paidToday(server, player) / 10);

const payments = (server: GameServer, player: Player) =>
  server.stateOf<Payments>(player, 'payments', () => ({ total: 0, today: 0, times: {} }));
