/** Server side of growth funds (成长基金): players buy a fund once, and claim a reward for each goal that they reach. */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CmdGrowFundInfo } from '../../../src/gen/proto/growFund_pb';
import { FREE_TRACK, type GrowFundTaskRef, ITEM_PRICE } from '../../../src/model/growFund/growFundTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { FUND_GIFT, FUND_PRICE, FUND_PRODUCT, type GrowFund, growFunds } from '../../tables/support/growFunds';
import { priced } from '../../tables/support/priced';
import { checkRound, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, NOT_DONE, USED_UP } from '../refusals';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Number of growth fund rewards that the player has claimed. */
    fund: true;
  }
}

const { GrowFundActivity } = CmdEnumActivityType;

/** A player's state in one fund. */
interface Own {
  isBought: boolean;
  /** Ids of the goals whose paid reward has been claimed. */
  received: number[];
  /** Ids of the goals whose free reward has been claimed. */
  free: number[];
}

export const activities: Feature['activities'] = Object.fromEntries(
  Object.entries(growFunds).map(([key, { name, row, tasks }]) => [
    key,
    {
      type: GrowFundActivity,
      shown: { activityName: name },
      played: 365 * Day,
      unclaimed: (server: GameServer, player: Player, round: Round) =>
        dueIn(server, player, round)
          .map((task) => rewardOf(fundOf(round), ownIn(server, player, round), task))
          .join(','),
      tables: { growFundTypeRef: [row], growFundTaskRef: tasks },
    },
  ]),
);

const fundOf = ({ activityId }: Round): GrowFund => growFunds[activityId.replace(/_\d+$/, '')];

const ownIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Own>(server, player, round, () => ({ isBought: false, received: [], free: [] }));

function infoOf(server: GameServer, player: Player, round: Round): Init<CmdGrowFundInfo> {
  const { kind, row } = fundOf(round);
  const { isBought, received, free } = ownIn(server, player, round);
  return {
    activityId: round.activityId,
    type: row.type,
    buy: isBought,
    progress: BigInt(server.sum(player, kind)),
    receivedId: received,
    freeReceivedId: free,
  };
}

// ---- conditions for unlocking a fund

/** Functions that check the condition for unlocking a fund, by the `type` in the fund's `openFunc`. */
const isReached: Partial<Record<string, (target: number, server: GameServer, player: Player) => boolean>> = {
  targetLevel: (target, _, player) => player.level >= target,
  passThisChapter: (target, server, player) => Math.floor(server.sum(player, 'stage') / 100) > target,
};

/**
 * Refuses the request if the fund isn't open yet. A fund opens only after the player has claimed all paid rewards of
 * the fund on the previous page.
 */
function checkOffered(server: GameServer, player: Player, round: Round) {
  const { row } = fundOf(round);
  const { type, target } = JSON.parse(row.openFunc);
  if (!isOpen(server, player, eFnId.growFund) || !isReached[type]?.(target, server, player)) throw error(CLOSED);
  const before = roundsOf(server, GrowFundActivity).find((other) => {
    const { type, page } = fundOf(other).row;
    return type === row.type && page === row.page - 1;
  });
  if (before && ownIn(server, player, before).received.length < fundOf(before).tasks.length) throw error(CLOSED);
}

function enter({ server, player }: Call, activityId?: string) {
  const round = checkRound(server, GrowFundActivity, activityId);
  checkOffered(server, player, round);
  return { round, fund: fundOf(round), own: ownIn(server, player, round) };
}

// ---- rewards for reached goals

/** Returns the reward that the player can claim for a goal: the free part, the paid part, both, or nothing. */
function rewardOf(
  { row }: GrowFund,
  { isBought, received, free }: Own,
  { refId, reward, freeReward }: GrowFundTaskRef,
) {
  const parts = [
    isBought && !received.includes(refId) ? reward : '',
    row.rewardType === FREE_TRACK && !free.includes(refId) ? freeReward : '',
  ];
  return parts.filter(Boolean).join();
}

/** Returns the goals that the player has reached and whose reward can still be claimed. */
function dueIn(server: GameServer, player: Player, round: Round) {
  const fund = fundOf(round);
  const own = ownIn(server, player, round);
  const progress = server.sum(player, fund.kind);
  return fund.tasks.filter((task) => task.count <= progress && rewardOf(fund, own, task));
}

function note(own: Own, refId: number) {
  if (!own.free.includes(refId)) own.free.push(refId);
  if (own.isBought) own.received.push(refId);
}

export const handlers: Handlers = {
  [CmdCode.DynamicGrowFundInfo]({ activityId }, { server, player }) {
    const asked = roundsOf(server, GrowFundActivity).filter((round) => !activityId || round.activityId === activityId);
    return { info: asked.map((round) => ({ info: infoOf(server, player, round) })) };
  },

  [CmdCode.DynamicGrowFundBuy]({ activityId, refId }, call) {
    const { round, fund, own } = enter(call, activityId);
    if (fund.row.refId !== refId || fund.row.priceType !== ITEM_PRICE) throw error(BAD_REQUEST);
    if (own.isBought) throw error(USED_UP);
    call.take(fund.row.price);
    own.isBought = true;
    return { info: infoOf(call.server, call.player, round) };
  },

  [CmdCode.DynamicGrowFundReward]({ activityId, refId = 0 }, call) {
    const { fund, own } = enter(call, activityId);
    const task = fund.tasks.find((row) => row.refId === refId);
    if (!task) throw error(BAD_REQUEST);
    const reward = rewardOf(fund, own, task);
    if (call.server.sum(call.player, fund.kind) < task.count) throw error(NOT_DONE);
    if (!reward) throw error(own.isBought || fund.row.rewardType === FREE_TRACK ? CLAIMED : NOT_DONE);
    note(own, refId);
    call.server.count(call.player, 'fund');
    return { refId, free: !own.isBought, reward: call.give(reward) };
  },

  [CmdCode.DynamicGrowFundOnceReward]({ activityId, growRefId }, call) {
    const { round, fund, own } = enter(call, activityId);
    if (fund.row.refId !== growRefId) throw error(BAD_REQUEST);
    const due = dueIn(call.server, call.player, round);
    if (!due.length) throw error(NOT_DONE);
    const rewards = due.map((task) => rewardOf(fund, own, task));
    for (const { refId } of due) note(own, refId);
    call.server.count(call.player, 'fund', due.length);
    return { receivedId: own.received, freeReceivedId: own.free, reward: call.give(rewards.join()) };
  },
};

/** Tells the player about their progress, unless they had already reached the fund's last goal. */
export const onCount: Feature['onCount'] = (server, player, kind, amount) => {
  const infos = roundsOf(server, GrowFundActivity).flatMap((round) => {
    const fund = fundOf(round);
    const isAhead = fund.kind === kind && server.sum(player, kind) - amount < (fund.tasks.at(-1)?.count ?? 0);
    return isAhead ? [infoOf(server, player, round)] : [];
  });
  if (infos.length) server.tell(player, CmdCode.DynamicGrowFundProgressUpdateBc, { infos });
};

// ---- buying funds with real money

const soldIn = (server: GameServer) =>
  roundsOf(server, GrowFundActivity).find((round) => fundOf(round).row.productId === FUND_PRODUCT) as Round;

export const offers: Feature['offers'] = {
  [CmdPayType.DynamicGrowFund]: {
    products: [priced(FUND_PRODUCT, growFunds.levelFundMore.name, FUND_PRICE)],
    check(server, player) {
      const round = soldIn(server);
      checkOffered(server, player, round);
      if (ownIn(server, player, round).isBought) throw error(USED_UP);
    },
    deliver(server, player) {
      const round = soldIn(server);
      ownIn(server, player, round).isBought = true;
      const reward = server.give(player, FUND_GIFT);
      server.tell(player, CmdCode.DynamicGrowFundBuyBc, { info: infoOf(server, player, round), reward });
    },
  },
};
