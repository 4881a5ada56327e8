/**
 * Server side of the guild war (商会争锋), in which guilds fight each other in six cities. This file contains the shop, the
 * leaderboards and the weekly rewards.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { InvestShopRef } from '../../../src/model/invest/InvestTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdMemberType, CmdPayType, InvestState } from '../../../src/runtime/net/protocol/enums';
import { priced } from '../../tables/support/priced';
import type { Call, Handlers } from '../Call';
import { campOf } from '../camps';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import { guildOf, memberOf, NO_GUILD } from '../guilds';
import type { Product } from '../offers';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { weekdayOf } from '../serverZone';
import { phaseAt, refs } from '../war';
import { guildBoard, peopleBoard, placeOf, placeOfGuild } from '../warBoards';
import { sendLetter } from './email';

const { show, ready } = InvestState;
const NO_SALE = 4412;
const NO_PRIZES = 4413;

// ---- packs and shop items

const goods = refs.getShopRefs();

/**
 * Shared by packs and shop items. Nothing is changed here, so it can run before any payment.
 */
function checkSale(server: GameServer, player: Player, { refId, count }: InvestShopRef, wanted: number) {
  requireLevelOf(player, eFnId.Invest);
  if ([show, ready].includes(phaseAt(server.now()))) throw error(NO_SALE);
  // The limit applies to the total bought so far plus this purchase. With a `count` of 5 and 3
  // already bought, 2 more are accepted and 3 more are refused.
  if ((campOf(server, player).bought[refId] ?? 0) + wanted > count) throw error(USED_UP);
}

/**
 * Records the purchase and gives the goods without checking anything, so `checkSale` has to come
 * first. The returned `count` is the new total, not the size of this purchase.
 */
function hand(server: GameServer, player: Player, { refId, reward }: InvestShopRef, times: number) {
  const { bought } = campOf(server, player);
  bought[refId] = (bought[refId] ?? 0) + times;
  return { refId, count: bought[refId], rewards: server.give(player, reward, times) };
}

const packOf = ({ id }: Product) => goods.find(({ productId }) => productId === id) as InvestShopRef;
/**
 * Prices are matched by position among the rows that have a `productId`, not by id: the first such
 * row costs 1,200. If those rows are added, removed or reordered, this list must change with them.
 */
const prices = [1_200, 6_800];

export const offers: Feature['offers'] = {
  [CmdPayType.investType]: {
    products: goods
      .filter(({ productId }) => productId)
      .map(({ productId, name }, index) => priced(productId, name, prices[index])),
    check: (server, player, product) => checkSale(server, player, packOf(product), 1),
    deliver(server, player, product) {
      server.tell(player, CmdCode.InvestShopChargeBc, hand(server, player, packOf(product), 1));
    },
  },
};

/** Some items can only be bought by players who had a certain rank in last week's guild war. */
export const unlocks: Feature['unlocks'] = {
  10(server, player, rank) {
    const place = placeOf(server, player, true);
    // A place of 0 means that the player isn't ranked. Without the first test, 0 would pass as
    // better than every rank.
    return place > 0 && place <= Number(rank);
  },
};

// ---- leaderboards and rewards

const tierOf = <Row extends { min: number; max: number }>(rows: readonly Row[], place: number) =>
  rows.find(({ min, max }) => min <= place && place <= max);

/**
 * Uses last week's place. The result is undefined if no tier contains that place, which `claim`
 * refuses and the weekly mail leaves out.
 */
const ownPrize = (server: GameServer, player: Player) =>
  tierOf(refs.getRankRefs(), placeOf(server, player, true))?.reward;

/**
 * The guild's place selects the tier, and the player's role at the time of the call selects the
 * reward within it. A president who has stepped down before claiming therefore gets the common
 * reward.
 */
function guildPrize(server: GameServer, player: Player) {
  const guild = guildOf(server, player);
  const tier = guild && tierOf(refs.getGuildRankRefs(), placeOfGuild(server, player, true));
  const isLeader = !!guild && memberOf(guild, player.playerId)?.type === CmdMemberType.PRESIDENT;
  return isLeader ? tier?.leaderReward : tier?.commonReward;
}

/**
 * The caller works out the reward, and `mark` names the flag that records it as claimed. The two
 * flags are independent, so claiming one reward leaves the other available. `daily` sets the same
 * flags, which keeps a mailed reward from being claimed again here.
 */
function claim(call: Call, mark: 'hasReward' | 'hasGuildReward', reward: string | undefined) {
  const camp = campOf(call.server, call.player);
  if (phaseAt(call.now) !== show) throw error(NO_PRIZES);
  if (!reward) throw error(NOT_DONE);
  if (camp[mark]) throw error(CLAIMED);
  camp[mark] = true;
  return { rewards: call.give(reward) };
}

/** Greatest number of leaderboard entries in one reply. */
const MOST_ROWS = 100;
/**
 * Limits what the client asks for: a page size of 500 becomes 100, and a page size or index of 0
 * becomes 1.
 */
const board = ({ index = 1, pageSize = 20 }: { index?: number; pageSize?: number }) =>
  [Math.max(1, index), Math.min(MOST_ROWS, Math.max(1, pageSize))] as const;

export const handlers: Handlers = {
  [CmdCode.InvestShopBuy]({ refId, count = 1 }, call) {
    const pack = goods.find((row) => row.refId === refId);
    // Rows with a `productId` are sold through `offers` for real money, so they can't be bought
    // with a plain request.
    if (!pack || pack.productId) throw error(BAD_REQUEST);
    checkSale(call.server, call.player, pack, count);
    // Payment comes before `hand`, so if it is refused with an error, nothing is counted as
    // bought. Rows without a cost skip this step.
    if (pack.cost) call.take(pack.cost, count);
    return hand(call.server, call.player, pack, count);
  },

  // These requests are never refused, because all clients send them at midnight, even if the guild war isn't open yet.
  [CmdCode.InvestRankInfo]: (request, { server, player }) => peopleBoard(server, player, false, ...board(request)),
  [CmdCode.InvestLastWeekRank]: (request, { server, player }) => peopleBoard(server, player, true, ...board(request)),
  [CmdCode.InvestGuildRankInfo]: (request, { server, player }) => guildBoard(server, player, false, ...board(request)),
  [CmdCode.InvestLastWeekGuildRank]: (request, { server, player }) =>
    guildBoard(server, player, true, ...board(request)),

  [CmdCode.InvestRankReward](_, call) {
    requireLevelOf(call.player, eFnId.Invest);
    return claim(call, 'hasReward', ownPrize(call.server, call.player));
  },

  [CmdCode.InvestGuildRankReward](_, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.Invest);
    // Without this test, a player who has no guild would get the less specific NOT_DONE from
    // `claim`.
    if (!guildOf(server, player)) throw error(NO_GUILD);
    return claim(call, 'hasGuildReward', guildPrize(server, player));
  },
};

const TUESDAY = 2;

/** Sends last week's unclaimed rewards by mail to players who took part, even if they have no teams any more. */
export const daily: Feature['daily'] = (server, player) => {
  // The mail goes out on one day of the week only, and the flags set below prevent a second letter
  // if this runs again.
  if (weekdayOf(server.now()) !== TUESDAY || !player.features.invest) return;
  const camp = campOf(server, player);
  if (!camp.teams.length && !camp.entries.length && !placeOf(server, player, true)) return;
  // Each element is a reward string, or false or undefined if the reward is already claimed or was
  // never earned. The filter drops the latter two, so a player who has claimed only the personal
  // reward is sent just the guild reward.
  const left = [!camp.hasReward && ownPrize(server, player), !camp.hasGuildReward && guildPrize(server, player)];
  const goods = left.filter(Boolean).join(',');
  if (!goods) return;
  // Both flags are set even if only one reward is in the letter.
  Object.assign(camp, { hasReward: true, hasGuildReward: true });
  sendLetter(server, player, { title: '商会争锋·名次奖励', text: '上周争锋的奖励还没有领取，随信奉上。', goods });
};
