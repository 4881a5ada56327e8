/** Server side of monthly cards (月卡): players buy a card with real money for daily rewards and bonuses. */
import type { MonthlyCardRef } from '../../../src/core/config/MonthlyCardRefMgr';
import { eItem } from '../../../src/core/defs/eItem';
import { eMonthCardType } from '../../../src/core/defs/eMonthCardType';
import { eReceiveStatus } from '../../../src/core/defs/eReceiveStatus';
import type { CmdMonthlyCardVO } from '../../../src/gen/proto/monthlyCard_pb';
import { changeOf, incomeRate } from '../../../src/model/activity/monthCardEffects';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import { priced } from '../../tables/support/priced';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Records } from '../goods';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, NOTHING_READY, USED_UP } from '../refusals';
import { dayOf, openDayOf } from '../serverZone';

const FOR_LIFE = -1;
const { notReceive, canReceive, isReceive } = eReceiveStatus;

const cards = table<MonthlyCardRef>('MonthlyCardRef');
/** Prices in hundredths of a yuan, by product id. */
const PRICES: Record<number, number> = {
  1201: 9_800,
  1211: 3_000,
  1212: 6_800,
  1213: 16_800,
  1214: 12_800,
  1215: 32_800,
};

interface Terms {
  /** How many days each card lasts, counted from the day on which it began. Cards that never end are missing. */
  days: Record<number, number>;
  /** Ids of expired monthly cards. Once the client has offered a card to the player again, its id is removed. */
  expired: number[];
  /** Silver that the gold card has saved up, and that the player hasn't claimed yet. */
  saved: number;
}

/** Returns when each of the player's cards began, by the card's id. */
const heldBy = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'monthCards', () => ({}));

const termsOf = (server: GameServer, player: Player) =>
  server.stateOf<Terms>(player, 'monthCardTerms', () => ({ days: {}, expired: [], saved: 0 }));

const isOver = (server: GameServer, since: number, days = FOR_LIFE) =>
  days !== FOR_LIFE && dayOf(server.now()) - dayOf(since) >= days;

export function holdsCard(server: GameServer, player: Player, refId: number) {
  const since = heldBy(server, player)[refId];
  return !!since && !isOver(server, since, termsOf(server, player).days[refId]);
}

const cardsOf = (server: GameServer, player: Player) => cards.filter(({ refId }) => holdsCard(server, player, refId));

/** Returns how much the player's monthly cards change the price of a step in the story: -2000 means 20 % less. */
export const stepDiscount = (server: GameServer, player: Player) => changeOf(cardsOf(server, player), eItem.DOLLAR);

/** Saves up extra silver for players with the gold card: a share of the silver that they have just got in the story. */
export function saveUp(server: GameServer, player: Player, goods: Records) {
  const silver = goods.reduce((sum, { itemRefId, count }) => sum + (itemRefId === eItem.GOLD ? Number(count) : 0), 0);
  const terms = termsOf(server, player);
  const isFirst = !terms.saved;
  terms.saved += Math.floor((silver * changeOf(cardsOf(server, player), eItem.GOLD)) / 10_000);
  if (!isFirst || !terms.saved) return;
  const card = cards.find(({ refId }) => refId === eMonthCardType.gold);
  if (card) server.tell(player, CmdCode.MonthlyCardBc, { info: recordOf(server, player, card) });
}

const reward = ({ refId }: MonthlyCardRef) => `month card ${refId}`;
const offered = (refId: number, period: 'day' | 'ever') => `month card ${refId} offered (${period})`;

function recordOf(server: GameServer, player: Player, card: MonthlyCardRef): Init<CmdMonthlyCardVO> {
  const { refId, dailyReward } = card;
  const pushes = offersOf(server, player, refId);
  if (!holdsCard(server, player, refId)) return { refId, status: notReceive, ...pushes };
  const { days, saved } = termsOf(server, player);
  return {
    refId,
    status: dailyReward && !server.used(player, reward(card)) ? canReceive : isReceive,
    days: days[refId] ?? FOR_LIFE,
    effectTime: BigInt(heldBy(server, player)[refId]),
    canTakeCulReward: refId === eMonthCardType.gold && saved > 0,
    ...pushes,
  };
}

/** Returns how often the client has offered a card to the player, today and in total. */
const offersOf = (server: GameServer, player: Player, refId: number) => ({
  dailyPushCount: server.used(player, offered(refId, 'day')),
  pushCount: server.used(player, offered(refId, 'ever'), 'ever'),
});

function ownCard(server: GameServer, player: Player, refId: number | undefined) {
  const card = cards.find((card) => card.refId === refId);
  if (!card || !holdsCard(server, player, card.refId)) throw error(BAD_REQUEST);
  return card;
}

export const handlers: Handlers = {
  [CmdCode.MonthlyCardInfo]: (_, { server, player }) => ({
    infos: cards.map((card) => recordOf(server, player, card)),
  }),

  [CmdCode.MonthlyCardDailyReward]({ refId }, call) {
    const card = ownCard(call.server, call.player, refId);
    if (!card.dailyReward) throw error(BAD_REQUEST);
    if (call.used(reward(card))) throw error(CLAIMED);
    call.use(reward(card), 1);
    return { reward: call.give(card.dailyReward) };
  },

  [CmdCode.MonthlyCardMainlineCulReward]({ refId }, call) {
    const terms = termsOf(call.server, call.player);
    if (ownCard(call.server, call.player, refId).refId !== eMonthCardType.gold) throw error(BAD_REQUEST);
    if (!terms.saved) throw error(NOTHING_READY);
    const silver = terms.saved;
    terms.saved = 0;
    return { reward: call.give([[eItem.GOLD, silver]]) };
  },

  [CmdCode.MonthlyCardPush]({ refId = 0 }, { server, player }) {
    if (!cards.some((card) => card.refId === refId)) throw error(BAD_REQUEST);
    const terms = termsOf(server, player);
    terms.expired = terms.expired.filter((card) => card !== refId);
    for (const period of ['day', 'ever'] as const) server.use(player, offered(refId, period), Infinity, period);
    return offersOf(server, player, refId);
  },
};

export const record: Feature['record'] = (player, server) => ({
  expireMonthCard: termsOf(server, player).expired,
});

export const shopBonus: Feature['shopBonus'] = (server, player) => ({ rate: incomeRate(cardsOf(server, player)) });

export const daily: Feature['daily'] = (server, player) => {
  const held = heldBy(server, player);
  const terms = termsOf(server, player);
  for (const refId of Object.keys(held).map(Number)) {
    if (holdsCard(server, player, refId)) continue;
    delete held[refId];
    delete terms.days[refId];
    terms.expired.push(refId);
    if (refId !== eMonthCardType.gold || !terms.saved) continue;
    // When the monthly card expires, the player gets the silver that it has saved up. `eItem.GOLD` stands for silver.
    server.give(player, [[eItem.GOLD, terms.saved]]);
    terms.saved = 0;
  }
};

interface Purchase {
  card: MonthlyCardRef;
  /** How many days the purchase adds, or 0 if the card never ends. */
  days: number;
  /** Day from which the product is sold, where day 1 is the day on which the server opened. */
  opendays: number;
}

/**
 * All products, by id. Some cards are sold as two products. The second one is on sale from the day on which the server
 * opened.
 */
const purchases = new Map<number, Purchase>(
  cards.flatMap((card): [number, Purchase][] => {
    const { productId, productId2, days, days2 = 0, opendays = 1 } = card;
    const first: [number, Purchase] = [productId, { card, days, opendays }];
    return productId2 ? [first, [productId2, { card, days: days2, opendays: 1 }]] : [first];
  }),
);

export const offers: Feature['offers'] = {
  [CmdPayType.MonthlyCard]: {
    products: [...purchases].map(([id, { card, days }]) =>
      priced(id, days ? `${card.name}（${days}天）` : card.name, PRICES[id]),
    ),
    check(server, player, { id }) {
      const { card, days, opendays } = purchases.get(id) as Purchase;
      if (openDayOf(server.world.openTime, server.now()) < opendays) throw error(CLOSED);
      if (!days && holdsCard(server, player, card.refId)) throw error(USED_UP);
    },
    deliver(server, player, { id }) {
      const { card, days } = purchases.get(id) as Purchase;
      const terms = termsOf(server, player);
      // If the player already has the card, the purchase makes it last longer. Otherwise the card begins now.
      if (!holdsCard(server, player, card.refId)) {
        heldBy(server, player)[card.refId] = server.now();
        delete terms.days[card.refId];
      }
      if (days) terms.days[card.refId] = (terms.days[card.refId] ?? 0) + days;
      terms.expired = terms.expired.filter((refId) => refId !== card.refId);
      const reward = server.give(player, card.mainReward);
      server.tell(player, CmdCode.MonthlyCardBc, { info: recordOf(server, player, card), reward });
    },
  },
};
