/** Server side of the big packs (锦绣大礼, 驰骋大礼): two timed activities that sell large packs for real money. */
import { Day } from '../../../src/core/defs/Constants';
import type { BigGiftRef } from '../../../src/model/bigGift/BigGiftVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { bigGifts } from '../../tables/support/bigGifts';
import { priced } from '../../tables/support/priced';
import { checkRound, dayIn, findRound, type Round, rounds, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLOSED, USED_UP } from '../refusals';

const { BigGift } = CmdEnumActivityType;

/**
 * Builds one activity per entry of `bigGifts`, under the same key that `saleOf` later uses to look
 * up the running round.
 */
export const activities: Feature['activities'] = Object.fromEntries(
  bigGifts.map(({ activity, name, tables }) => [
    activity,
    { type: BigGift, shown: { activityName: name }, played: 7 * Day, tables },
  ]),
);

/** How often the player has bought each pack, by the ID of its data row. */
const boughtIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Record<number, number>>(server, player, round, () => ({}));

/**
 * Lists just the packs bought in this round, because the record starts empty and gets an entry
 * with the first purchase. Object keys are strings, so each ID is turned back into a number.
 */
function infoOf(server: GameServer, player: Player, round: Round) {
  const bought = Object.entries(boughtIn(server, player, round));
  return {
    activityId: round.activityId,
    infos: bought.map(([refId, buyCount]) => ({ refId: Number(refId), buyCount })),
  };
}

export const handlers: Handlers = {
  [CmdCode.BigGiftInfo]({ activityId }, { server, player }) {
    const round = findRound(server, BigGift, activityId);
    return { bigGiftVO: round && infoOf(server, player, round) };
  },
};

/** Finds the pack with this product ID, and the activity round in which the pack is sold now. */
function saleOf(server: GameServer, product: number): { round: Round; gift: BigGiftRef } {
  // Searches the activities in order, and the first pack with this product ID wins. A product ID
  // must therefore be unique across all big packs.
  for (const { activity, tables } of bigGifts) {
    const gift = tables.bigGiftRef.find(({ productId }) => productId === product);
    if (gift) return { gift, round: checkRound(server, BigGift, rounds(server, [activity]).at(0)?.activityId) };
  }
  throw error(CLOSED);
}

/**
 * Prices are matched to packs by position, so `prices` must keep the order of the rows in
 * `bigGiftRef`. `check` changes no counts; `deliver` records the purchase.
 */
export const offers: Feature['offers'] = {
  [CmdPayType.bigGift]: {
    products: bigGifts.flatMap(({ tables, prices }) =>
      tables.bigGiftRef.map(({ productId, name }, index) => priced(productId, name, prices[index])),
    ),
    check(server, player, { id }) {
      const { round, gift } = saleOf(server, id);
      const bought = boughtIn(server, player, round);
      // `openDays` holds the first and last day of sale, both included: "3_5" refuses day 2 and
      // day 6. Without it, the pack is sold from day 1 with no last day.
      const [first, last] = gift.openDays ? gift.openDays.split('_').map(Number) : [1, Number.POSITIVE_INFINITY];
      const day = dayIn(server, round);
      // A pack with an `unlockRefId` needs at least one purchase of that other pack in the same
      // round, as the counts are kept per round.
      if (day < first || day > last || (gift.unlockRefId && !bought[gift.unlockRefId])) throw error(CLOSED);
      // With a `count` of 2, players who have bought 0 or 1 pass, and the third purchase is
      // refused.
      if ((bought[gift.refId] ?? 0) >= gift.count) throw error(USED_UP);
    },
    deliver(server, player, { id }) {
      const { round, gift } = saleOf(server, id);
      const bought = boughtIn(server, player, round);
      // Count the purchase before calling `infoOf`, which reads the same record, so that the
      // message to the player includes it.
      bought[gift.refId] = (bought[gift.refId] ?? 0) + 1;
      const reward = server.give(player, gift.reward);
      server.tell(player, CmdCode.BigGiftPayBc, { bigGiftVO: infoOf(server, player, round), reward });
    },
  },
};
