/**
 * Server side of limited packs (限购礼包), which players can get only a few times: for free, for items or for real money.
 * Some give a reward each day.
 */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { elimitBuyGift } from '../../../src/core/defs/elimitBuyGift';
import type { CmdLimitBuyGiftActivityVO } from '../../../src/gen/proto/limitBuyGift_pb';
import {
  type LimitBuyGiftActivityRef as Gift,
  LimitBuyGiftType,
} from '../../../src/model/limitBuyGift/limitBuyGiftTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { holidayGifts, rechargeGifts, wishGifts } from '../../tables/support/limitBuyGifts';
import { priced } from '../../tables/support/priced';
import { checkRound, findRound, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, LOW_VIP, NOT_DONE, USED_UP } from '../refusals';
import { dayOf } from '../serverZone';
import { sendLetter } from './email';

/**
 * Three activities share one type, so the same requests and the same payment offer serve them all,
 * and the gift table of a round tells which packs it sells. A purchase passes `check` and then
 * `hand`, whether it is free, paid with items or paid with money. Ordinary packs give their goods
 * at once. Packs with reward days open a record in `days` instead, from which the player claims
 * day by day until `rest` mails what is left. Purchases are counted in the round's state, except
 * those on the monthly tab, which use a monthly counter of the server.
 */
const { LimitBuyGiftActivity } = CmdEnumActivityType;
/**
 * Value of `clientPage` that moves a pack's count from the round to the calendar of the server.
 */
const MONTHLY_TAB = 1;

interface Purchases {
  /**
   * Purchases by pack id, without those on the monthly tab. The last daily reward of a pack sets
   * its count back to 0.
   */
  bought: Record<number, number>;
  /**
   * Packs with daily rewards, by the pack's id. `since` is when the player got the pack, or 0 after its last reward;
   * `fetched` is how many of its rewards the player has claimed.
   */
  days: Record<number, { since: number; fetched: number }>;
}

const subTabs = ['每日连领', '每月礼包', '精选礼包'];

export const activities: Feature['activities'] = {
  rechargeGift: {
    type: LimitBuyGiftActivity,
    shown: { activityName: '限购礼包' },
    played: 28 * Day,
    tables: {
      limitBuyGiftActivityRef: rechargeGifts,
      limitBuyGiftActivityConfigRef: [
        { refId: 1, index: elimitBuyGift.BuyGift1, fnRefid: eFnId.dyLimitBuyGift, subTab: subTabs },
      ],
    },
  },
  holidayGift: {
    type: LimitBuyGiftActivity,
    shown: { activityName: '佳节市集' },
    played: 3 * Day,
    tables: {
      limitBuyGiftActivityRef: holidayGifts,
      limitBuyGiftActivityConfigRef: [
        { refId: 1, index: elimitBuyGift.BuyGift2, fnRefid: eFnId.dyLimitBuyGift3680, subTab: ['佳节好礼'] },
      ],
    },
  },
  wishGift: {
    type: LimitBuyGiftActivity,
    shown: { activityName: '心愿礼包' },
    played: 7 * Day,
    tables: {
      limitBuyGiftActivityRef: wishGifts,
      limitBuyGiftActivityConfigRef: [
        { refId: 1, index: elimitBuyGift.BuyGift2, fnRefid: eFnId.dyLimitBuyGift3687, subTab: ['心愿好礼'] },
      ],
    },
  },
};

export const handlers: Handlers = {
  // Without an `activityId` the reply covers each round of this type, otherwise just the matching
  // one.
  [CmdCode.LimitBuyGiftActivityInfo]: ({ activityId }, { server, player }) => ({
    vos: roundsOf(server, LimitBuyGiftActivity)
      .filter((round) => !activityId || round.activityId === activityId)
      .map((round) => infoOf(server, player, round)),
  }),

  [CmdCode.LimitBuyGiftActivityBuy]({ activityId, refId, buyCount = 1 }, call) {
    const { server, player } = call;
    const round = checkRound(server, LimitBuyGiftActivity, activityId);
    const gift = giftsOf(round).find((gift) => gift.refId === refId);
    // Packs for money are delivered by `offers`. Their `cost` is a price and not a list of items,
    // so it must not reach `call.take`.
    if (!gift || gift.type === LimitBuyGiftType.Money) throw error(BAD_REQUEST);
    check(server, player, round, gift, buyCount);
    if (gift.cost) call.take(gift.cost, buyCount);
    return hand(server, player, round, gift, buyCount);
  },

  [CmdCode.LimitBuyGiftActivityDayReward]({ activityId, refId }, call) {
    const { server, player } = call;
    const round = checkRound(server, LimitBuyGiftActivity, activityId);
    const gift = giftsOf(round).find((gift) => gift.refId === refId);
    const purchases = purchasesIn(server, player, round);
    const days = purchases.days[refId ?? 0];
    // A finished pack has `since` 0 and is refused just like one that was never bought.
    if (!gift || !days?.since) throw error(BAD_REQUEST);
    // Compares calendar days, not spans of 24 hours. On the day of purchase 0 < 0 is false, so the
    // first reward is ready at once; then 0 < 1 refuses until the next day. Missed days are not
    // lost: three days after the purchase, a player with one claim can make three more.
    if (dayOf(call.now) - dayOf(days.since) < days.fetched) throw error(NOT_DONE);
    days.fetched++;
    // The last claim closes the record and clears the count in the round, so the pack can be
    // bought again. For a pack on the monthly tab that count is not the one `boughtOf` reads, so
    // its limit for the month still stands.
    if (days.fetched >= Number(gift.rewardDay)) {
      days.since = 0;
      purchases.bought[gift.refId] = 0;
    }
    return { ...recordsOf(server, player, round, gift), reward: call.give(gift.reward) };
  },
};

export const due: Feature['due'] = {
  /** When the activity closes, sends the remaining daily rewards by mail, because the player has paid for them. */
  rest(server, player, { activityId, refId }: { activityId: string; refId: number }) {
    const round = findRound(server, LimitBuyGiftActivity, activityId);
    const gift = round && giftsOf(round).find((gift) => gift.refId === refId);
    const days = round && purchasesIn(server, player, round).days[refId];
    // Stops if the rewards were all claimed. It also makes a second job for the same pack
    // harmless, because the first one sets `since` to 0.
    if (!gift || !days?.since) return;
    // A pack of 7 days with 3 claims leaves 4.
    const left = Number(gift.rewardDay) - days.fetched;
    days.since = 0;
    // The pattern finds the numbers that stand before a comma or at the end, which are the counts,
    // and multiplies them by the days left. With 4 days, '1_200011_2,1_200023_1' becomes
    // '1_200011_8,1_200023_4', and the ids stay as they are.
    sendLetter(server, player, {
      title: '未领完的每日礼包',
      text: '“{0}”所在的活动已结束，余下{1}天的奖励随信奉上。',
      values: [gift.name, left],
      goods: gift.reward.replace(/\d+(?=,|$)/g, (count) => String(Number(count) * left)),
    });
  },
};

/**
 * For these packs `cost` holds the price as text, which is why `products` turns it into a number.
 */
const sold = [...rechargeGifts, ...holidayGifts, ...wishGifts].filter(({ type }) => type === LimitBuyGiftType.Money);

export const offers: Feature['offers'] = {
  [CmdPayType.LimitBuyGiftActivityType]: {
    products: sold.map(({ productId, name, cost }) => priced(productId, name, Number(cost))),
    check(server, player, { id }) {
      const { round, gift } = offerOf(server, id);
      if (!round) throw error(USED_UP);
      // This calls the module's own `check` function, not the method around it, whose name is not
      // in scope here.
      check(server, player, round, gift, 1);
    },
    deliver(server, player, { id }) {
      const { round, gift } = offerOf(server, id);
      if (round) server.tell(player, CmdCode.LimitBuyGiftActivityBuyBc, hand(server, player, round, gift, 1));
    },
  },
};

const giftsOf = ({ activity }: Round) => activity.tables.limitBuyGiftActivityRef ?? [];

/**
 * Finds the round by the product, since a payment carries no activity id. `round` is undefined if
 * no current round sells the pack, so callers must test it, whereas `gift` comes from the fixed
 * list.
 */
function offerOf(server: GameServer, productId: number) {
  const isMeant = (gift: Gift) => gift.productId === productId;
  const round = roundsOf(server, LimitBuyGiftActivity).find((round) => giftsOf(round).some(isMeant));
  return { round, gift: sold.find(isMeant) as Gift };
}

const purchasesIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Purchases>(server, player, round, () => ({ bought: {}, days: {} }));

/**
 * The key holds no activity id, so purchases in different rounds within one month add up.
 */
const monthly = ({ refId }: Gift) => `limit gift ${refId}`;

/** Returns how often the player has bought a pack: this month for packs on the monthly tab, otherwise in total. */
function boughtOf(server: GameServer, player: Player, round: Round, gift: Gift) {
  if (gift.clientPage === MONTHLY_TAB) return server.used(player, monthly(gift), 'month');
  return purchasesIn(server, player, round).bought[gift.refId] ?? 0;
}

function check(server: GameServer, player: Player, round: Round, gift: Gift, count: number) {
  if (server.sum(player, 'vip') < gift.vipLevel) throw error(LOW_VIP);
  // A text like '3_1#4_2' becomes [[3, 1], [4, 2]]: pack 3 bought at least once and pack 4 at
  // least twice.
  const before = gift.preGift ? gift.preGift.split('#').map((text) => text.split('_').map(Number)) : [];
  for (const [refId, need] of before) {
    const other = giftsOf(round).find((gift) => gift.refId === refId);
    // A prerequisite that this round does not sell counts as unmet.
    if (!other || boughtOf(server, player, round, other) < need) throw error(BAD_REQUEST);
  }
  if (boughtOf(server, player, round, gift) + count > gift.limitCount) throw error(USED_UP);
}

function hand(server: GameServer, player: Player, round: Round, gift: Gift, count: number) {
  const { bought, days } = purchasesIn(server, player, round);
  // The limit is Infinity because `check` has already applied the real one; here the purchase is
  // just recorded.
  if (gift.clientPage === MONTHLY_TAB) server.use(player, monthly(gift), Infinity, 'month', count);
  else bought[gift.refId] = (bought[gift.refId] ?? 0) + count;
  if (Number(gift.rewardDay)) {
    // Starts the claims from today with none fetched, so the buyer gets no goods now but can claim
    // the first reward the same day.
    days[gift.refId] = { since: server.now(), fetched: 0 };
    // Runs just before the closing time, because `rest` has to find the round and its state to
    // know what is left.
    server.later(round.closeTime - 1, 'limitBuyGift.rest', player, { activityId: round.activityId, refId: gift.refId });
  }
  const reward = Number(gift.rewardDay) ? [] : server.give(player, gift.reward, count);
  return { ...recordsOf(server, player, round, gift), reward };
}

function recordsOf(server: GameServer, player: Player, round: Round, gift: Gift) {
  const { refId } = gift;
  // Undefined for a pack without daily rewards, in which case `dayInfo` stays undefined too, and
  // `infoOf` drops it from its list.
  const days = purchasesIn(server, player, round).days[refId];
  return {
    activityId: round.activityId,
    giftInfo: { refId, buyCount: boughtOf(server, player, round, gift) },
    dayInfo: days && { refId, buyTime: BigInt(days.since), rewardDays: days.fetched },
  };
}

function infoOf(server: GameServer, player: Player, round: Round): Init<CmdLimitBuyGiftActivityVO> {
  const records = giftsOf(round).map((gift) => recordsOf(server, player, round, gift));
  return {
    activityId: round.activityId,
    giftInfo: records.map(({ giftInfo }) => giftInfo),
    dayInfo: records.flatMap(({ dayInfo }) => dayInfo ?? []),
  };
}
