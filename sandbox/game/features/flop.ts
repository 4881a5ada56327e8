/**
 * Server side of the card flip (妙手翻牌), a timed activity: players turn cards over and get the rewards behind them. This
 * costs tickets, which players get from tasks and packs.
 */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdFlopGiftVO, CmdFlopInfoVO } from '../../../src/gen/proto/flop_pb';
import type { FlopGiftRef } from '../../../src/model/flop/flopTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType, TaskState } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import {
  FLOP_PRODUCT,
  flopGiftRef,
  flopPrizes,
  flopRewardRef,
  flopStageRef,
  flopSuit,
  flopTaskRef,
} from '../../tables/support/flopRound';
import { priced } from '../../tables/support/priced';
import { checkRound, dayIn, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { earnedToday, isEarned } from '../paymentGifts';
import { BAD_REQUEST, NOT_DONE, USED_UP } from '../refusals';
import { claimIn, drawnOut, kindsOf, leftOf, taskIn } from '../roundTasks';
import { isOpen } from './funcOpen';

/**
 * Runs the card boards, tasks and gifts of the activity. Each player has one `Board` per round:
 * turning a card takes the stage's cost, draws a reward that hasn't come up in this stage, and may
 * move the board to the next stage. Task claims are kept on the same board, while gift purchases
 * are counted separately by the server under the key from `limitOf`. Gifts with a product ID are
 * sold through `offers`, the others through a request.
 */
const { Flop } = CmdEnumActivityType;
const CARDS = 20;
/** Card index with which a request asks for a random face-down card. */
const ANY = -1;

/**
 * `stage` counts from 1. A new stage replaces `open` but keeps `claimed`, since tasks belong to
 * the whole round and not to a stage.
 */
interface Board {
  stage: number;
  /** Cards that the player has turned over in this stage: the ID of the reward's data row, by card index. */
  open: Record<number, number>;
  claimed: number[];
}

const tasks = flopTaskRef.map((row) => ({ ...row, condition: row.finishCondition }));
/**
 * The arrow function puts off the use of `any`, which is declared further down; calling it
 * directly here would fail while the module loads.
 */
const tickets = { [eItem.FlopCost]: () => any(flopPrizes) };

export const activities: Feature['activities'] = {
  flop: {
    type: Flop,
    shown: {
      activityName: '妙手翻牌',
      description: `牌中藏着「${flopSuit.name}」的各个部件，一轮一件，集齐便是整套。`,
      extend: String(flopSuit.id),
    },
    played: 3 * Day,
    counts: [...kindsOf(tasks), 'pay'],
    // Leaves finished tasks out of the message.
    counted(server, player, round) {
      const taskInfos = tasksOf(server, player, round).filter(({ state }) => state !== TaskState.Finished);
      server.tell(player, CmdCode.FlopTaskUpdateBc, { taskInfos });
    },
    unclaimed: (server, player, round) =>
      drawnOut(leftOf(server, player, round, tasks, boardOf(server, player, round).claimed), tickets),
    unclaimedToday: (server, player, round) =>
      isOpen(server, player, eFnId.Flop)
        ? earnedToday(server, player, round, flopGiftRef, limitOf, tickets)
        : undefined,
    currency: [eItem.FlopCost],
    tables: { flopStageRef, flopRewardRef, flopTaskRef, flopGiftRef },
  },
};

export const handlers: Handlers = {
  [CmdCode.FlopInfo]: (_, { server, player }) => ({
    vos: roundsOf(server, Flop).map((round) => infoOf(server, player, round)),
  }),

  [CmdCode.FlopTakeReward]({ activityId, index = 0 }, call) {
    const { server, player } = call;
    const board = boardOf(server, player, checkRound(server, Flop, activityId));
    // Card indexes run from 0 to 19. With cards 0 and 3 open, 18 places remain.
    const closed = Array.from({ length: CARDS }, (_, place) => place).filter((place) => !(place in board.open));
    const place = index === ANY ? any(closed) : index;
    // Refuses open cards and indexes outside the board. It also covers a random request when no
    // card is left, because `any` then returns undefined.
    if (!closed.includes(place)) throw error(BAD_REQUEST);
    call.take(flopStageRef[board.stage - 1].cost);
    const rows = flopRewardRef.filter(({ stageRefId }) => stageRefId === board.stage);
    // Rewards are drawn when a card is turned, not laid out beforehand, so the chosen place has no
    // influence. Leaving out the rows already on the board means that no row comes up twice in a
    // stage.
    const row = any(rows.filter(({ refId }) => !Object.values(board.open).includes(refId)));
    board.open[place] = row.refId;
    const hasNext = board.stage < flopStageRef.length;
    // The first row of a stage is the one that ends it: the next stage starts with all cards face
    // down. In the last stage the board stays, and the player can go on turning cards.
    if (row === rows[0] && hasNext) Object.assign(board, { stage: board.stage + 1, open: {} });
    // `refId` is the stage after a possible move, but `indexMap` shows the card just turned. If
    // card 7 ends stage 1, the answer has stage 2 together with card 7.
    return { refId: board.stage, indexMap: [{ index: place, refId: row.refId }], reward: call.give(row.reward) };
  },

  [CmdCode.FlopTakeGiftReward]({ activityId, giftRefId, count = 1 }, call) {
    const { server, player } = call;
    checkRound(server, Flop, activityId);
    const gift = flopGiftRef.find(({ giftId }) => giftId === giftRefId);
    // Gifts with a product ID must be paid for, so they can't be taken with this request.
    if (!gift || gift.productId) throw error(BAD_REQUEST);
    if (!isEarned(server, player, gift)) throw error(NOT_DONE);
    // A `buyLimit` of 0 means no limit. The use is counted before `giftOf` reads the count for the
    // answer.
    call.use(limitOf(gift), gift.buyLimit || Infinity, 'day', count);
    if (gift.cost) call.take(gift.cost, count);
    return { giftInfo: giftOf(server, player, gift), reward: call.give(gift.reward, count) };
  },

  [CmdCode.FlopTakeTaskReward]({ activityId, taskId }, call) {
    const { server, player } = call;
    const round = checkRound(server, Flop, activityId);
    const task = openTasks(server, round).find(({ refId }) => refId === taskId);
    // Tasks of later days aren't in `openTasks`, so `claimIn` gets undefined for them. The task is
    // read again below to report its state after the claim.
    const reward = call.give(claimIn(server, player, round, task, boardOf(server, player, round).claimed));
    return { taskInfo: tasksOf(server, player, round).find(({ taskRefId }) => taskRefId === taskId), reward };
  },
};

export const offers: Feature['offers'] = {
  [CmdPayType.flopType]: {
    products: [priced(FLOP_PRODUCT, '翻牌锦匣', 600)],
    check(server, player, product) {
      const gift = packOf(product.id);
      // The limit is enforced here, before the payment.
      if (!roundsOf(server, Flop).length || server.used(player, limitOf(gift)) >= gift.buyLimit) throw error(USED_UP);
    },
    deliver(server, player, product) {
      const gift = packOf(product.id);
      // Counts the purchase without a limit, because the player has already paid and must get the
      // pack.
      server.use(player, limitOf(gift), Infinity);
      const reward = server.give(player, gift.reward);
      server.tell(player, CmdCode.FlopChargeBc, { giftInfo: giftOf(server, player, gift), reward });
    },
  },
};

/**
 * The cast holds only while each product in `offers` has a row in `flopGiftRef`.
 */
const packOf = (product: number) => flopGiftRef.find(({ productId }) => productId === product) as FlopGiftRef;
/**
 * Requests, payments and `giftOf` must share this key, or the daily limit would miss purchases. It
 * doesn't contain the round.
 */
const limitOf = ({ giftId }: FlopGiftRef) => `flop gift ${giftId}`;
const any = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)];
const boardOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Board>(server, player, round, () => ({ stage: 1, open: {}, claimed: [] }));

function infoOf(server: GameServer, player: Player, round: Round): Init<CmdFlopInfoVO> {
  const { stage, open } = boardOf(server, player, round);
  return {
    activityId: round.activityId,
    refId: stage,
    indexMap: Object.entries(open).map(([index, refId]) => ({ index: Number(index), refId })),
    taskInfo: tasksOf(server, player, round),
    giftInfo: flopGiftRef.map((gift) => giftOf(server, player, gift)),
  };
}

function giftOf(server: GameServer, player: Player, gift: FlopGiftRef): Init<CmdFlopGiftVO> {
  return { refId: gift.giftId, buyCountDaily: server.used(player, limitOf(gift)) };
}

/** Returns the tasks that are open so far. Each day of the activity brings new ones. */
const openTasks = (server: GameServer, round: Round) => tasks.filter(({ days }) => days <= dayIn(server, round));

/**
 * Renames `taskId` to `taskRefId`, the name that the messages use, and keeps the other fields.
 */
function tasksOf(server: GameServer, player: Player, round: Round) {
  const { claimed } = boardOf(server, player, round);
  return openTasks(server, round).map((task) => {
    const { taskId: taskRefId, ...rest } = taskIn(server, player, round, task, claimed);
    return { taskRefId, ...rest };
  });
}
