/** Server side of the furniture draw (家具赏): players use tickets to win furniture for their manor, and buy packs. */
import { Day } from '../../../src/core/defs/Constants';
import type { FurnitureLotteryShopRef } from '../../../src/model/furnitureLottery/furnitureLotteryTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { DAILY, furnitureLotteryTables, furnitureProducts } from '../../tables/support/furniturePools';
import { stackOf } from '../../tables/support/stacks';
import { checkRound, findRound, isPlayed, type Round, roundsOf } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, USED_UP } from '../refusals';
import { weighted } from '../weighted';

/**
 * Runs a furniture draw with two steps of chance, and sells packs in two separate ways: packs
 * without a product ID through a request, the others through a payment offer. Both ways count
 * purchases under the same kind of key, made from round and pack, so the info reply can report
 * them alike. Requests name their round by activity ID, whereas a payment names only a product, so
 * the offer looks up the round that is being played.
 */
const { FurnitureLottery } = CmdEnumActivityType;
const {
  furnitureLotteryTimeRef: pools,
  furnitureLotteryPoolRef: classes,
  furnitureLotteryRewardRef: rewards,
  furnitureLotteryShopRef: shop,
} = furnitureLotteryTables;
const DRAWS_AT_ONCE = 10;

export const activities: Feature['activities'] = {
  furnitureLottery: {
    type: FurnitureLottery,
    shown: { activityName: '家具赏', description: '广寒宫里的月，云锦阁上的霞，抽一件搬回家。' },
    played: 7 * Day,
    tables: furnitureLotteryTables,
  },
};

// ---- packs and their purchase limits

const limitOf = ({ activityId }: Round, { refId }: FurnitureLotteryShopRef) => `${activityId} shop ${refId}`;
/**
 * The limit key contains the activity ID, so even a count kept for 'ever' starts from zero in a
 * round with another ID.
 */
const periodOf = ({ resetType }: FurnitureLotteryShopRef) => (resetType === DAILY ? 'day' : 'ever');

const countOf = (server: GameServer, player: Player, round: Round, row: FurnitureLotteryShopRef) =>
  server.used(player, limitOf(round, row), periodOf(row));

export const handlers: Handlers = {
  [CmdCode.FurnitureLotteryInfo]({ activityId: ids = [] }, { server, player }) {
    // IDs without a matching round are dropped, so the reply can hold fewer entries than the
    // client asked for.
    const rounds = ids.flatMap((id) => findRound(server, FurnitureLottery, id) ?? []);
    return {
      infos: rounds.map((round) => ({
        activityId: round.activityId,
        buyInfos: shop.map((row) => ({ refId: row.refId, count: countOf(server, player, round, row) })),
      })),
    };
  },

  [CmdCode.FurnitureLottery]({ activityId, refId = 0, isSingle = false }, call) {
    const { server, player } = call;
    checkRound(server, FurnitureLottery, activityId);
    const pool = pools.find((row) => row.refId === refId);
    if (!pool) throw error(BAD_REQUEST);
    // The price of ten draws is a field of its own, not ten times the single price.
    call.take(isSingle ? pool.cost : pool.tenCost);
    const reward = Array.from({ length: isSingle ? 1 : DRAWS_AT_ONCE }, () => {
      // The class is drawn by its weight, then each reward in it has the same chance. A class with
      // 10 of 100 weight and 5 rewards gives each of them 2%.
      const { classRefId } = weighted(classes.filter(({ timeRefId }) => timeRefId === refId));
      const drawn = weighted(
        rewards.filter((row) => row.classRefId === classRefId).map((row) => ({ ...row, weight: 1 })),
      );
      // Must be read before the reward is given, or the piece just won would count as already
      // owned.
      const isNew = !player.items[stackOf(drawn.reward)[0]];
      return { reward: call.give(drawn.reward), isNew };
    });
    return { reward, refId, isSingle, activityId };
  },

  [CmdCode.FurnitureLotteryBuy]({ activityId, refId = 0, count = 1 }, call) {
    const round = checkRound(call.server, FurnitureLottery, activityId);
    const row = shop.find((row) => row.refId === refId);
    // Packs with a product ID are refused here, because they are sold only through `offers`.
    if (!row || row.productId || count < 1) throw error(BAD_REQUEST);
    const bought = call.use(limitOf(round, row), row.count, periodOf(row), count);
    if (row.cost) call.take(row.cost, count);
    return { activityId, buyInfo: { refId, count: bought }, reward: call.give(row.reward, count) };
  },
};

/**
 * The cast hides a missing pack, so each product in `furnitureProducts` needs a shop row with its
 * ID.
 */
const packOf = (product: number) => shop.find(({ productId }) => productId === product) as FurnitureLotteryShopRef;
const roundNow = (server: GameServer) => roundsOf(server, FurnitureLottery).find((round) => isPlayed(server, round));

export const offers: Feature['offers'] = {
  [CmdPayType.furnitureLotteryDirectBuy]: {
    products: furnitureProducts,
    // Refuses the purchase if no round is being played or the limit is reached: with a limit of 2,
    // a count of 2 is refused.
    check(server, player, { id }) {
      const round = roundNow(server);
      const row = packOf(id);
      if (!round || countOf(server, player, round, row) >= row.count) throw error(USED_UP);
    },
    /** Gives the pack even if the activity has ended since the payment began. */
    deliver(server, player, { id }) {
      const row = packOf(id);
      const round = roundNow(server);
      // The limit is Infinity because the payment is already made, so the count must not stop the
      // delivery. Without a round nothing is counted, and `buyInfo` is left out of the message.
      const count = round && server.use(player, limitOf(round, row), Infinity, periodOf(row));
      const reward = server.give(player, row.reward);
      const buyInfo = count ? { refId: row.refId, count } : undefined;
      server.tell(player, CmdCode.FurnitureLotteryBuyBc, { activityId: round?.activityId, buyInfo, reward });
    },
  },
};
