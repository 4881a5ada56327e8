/**
 * Server side of the fortune teller (祈福运势): players draw one fortune a day. It comes with a blessing, which adds
 * rewards to one kind of action on that day.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CmdBlessLotteryVO } from '../../../src/gen/proto/blessLottery_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { BlessLotteryBuffRef, BlessLotteryRef, fortuneGifts } from '../../tables/blessLottery';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { BAD_REQUEST, USED_UP } from '../refusals';
import { dayOf } from '../serverZone';

interface Fortune {
  day: number;
  refId: number;
  /**
   * Both numbers are stored because `onCount` needs the two together to find the blessing's row
   * again.
   */
  blessing: { refId: number; buffType: number };
  /** How many extra rewards the player has got today for the kind of action that the fortune teller has blessed. */
  used: number;
}

/**
 * The random number stays below 1, so the index never reaches the length: 0.99 with four entries
 * gives 3. An empty list yields undefined.
 */
const any = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)];

const fortunes = (server: GameServer, player: Player) =>
  server.stateOf<{ today?: Fortune }>(player, 'blessLottery', () => ({}));

/**
 * An old fortune stays stored until the next draw, but counts as absent once the day differs. This
 * also ends its blessing, with no daily cleanup.
 */
function todayOf(server: GameServer, player: Player) {
  const { today } = fortunes(server, player);
  return today?.day === dayOf(server.now()) ? today : undefined;
}

/**
 * `resultType` counts from 1, so type 3 picks the gift at index 2. An unknown fortune falls back
 * to the first gift.
 */
const giftOf = (refId: number) =>
  fortuneGifts[(BlessLotteryRef.find((row) => row.refId === refId)?.resultType ?? 1) - 1];

/** Returns today's fortune for a reply, including the reward that the player got for drawing it. */
function infoOf(server: GameServer, player: Player): Init<CmdBlessLotteryVO> {
  const today = todayOf(server, player);
  if (!today) return {};
  // Splits a gift such as "1_100002_20" into its numbers and drops the first, which leaves item
  // 100002 and the amount 20.
  const stacks = giftOf(today.refId)
    .split(',')
    .map((stack) => stack.split('_').map(Number));
  return {
    lotteryRefId: today.refId,
    buffRefId: today.blessing.refId,
    buffType: today.blessing.buffType,
    dayTimes: today.used,
    reward: stacks.map(([, refId, count]) => itemRecord(refId, count)),
  };
}

export const handlers: Handlers = {
  [CmdCode.BlessLotteryInfo]: (_, { server, player }) => ({ lotteryInfo: infoOf(server, player) }),

  [CmdCode.BlessLottery]({ type = 0 }, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.blessLottery);
    const told = BlessLotteryRef.filter((row) => row.type === type);
    if (!told.length) throw error(BAD_REQUEST);
    // This must come before the draw, because storing a new fortune would overwrite today's and
    // reset `used`.
    if (todayOf(server, player)) throw error(USED_UP);
    const { refId } = any(told);
    const blessing = any(BlessLotteryBuffRef.filter(({ buffType }) => buffType === type));
    fortunes(server, player).today = {
      day: dayOf(call.now),
      refId,
      blessing: { refId: blessing.refId, buffType: blessing.buffType },
      used: 0,
    };
    call.give(giftOf(refId));
    return { lotteryInfo: infoOf(server, player) };
  },
};

/**
 * Pays out the blessing when a counted action is of its kind. One call brings one reward, whatever
 * the amount: an amount of 5 raises `used` by 1. Amounts of zero or less and players without an
 * `openId` are ignored.
 */
export const onCount: Feature['onCount'] = (server, player, kind, amount) => {
  const today = amount > 0 && player.openId ? todayOf(server, player) : undefined;
  const { refId, buffType } = today?.blessing ?? {};
  const blessing = BlessLotteryBuffRef.find((row) => row.refId === refId && row.buffType === buffType);
  // With `dayTimes` at 3, the rewards come while `used` is 0, 1 or 2, and then stop until a new
  // fortune.
  if (!today || blessing?.deed !== kind || today.used >= blessing.dayTimes) return;
  // Raised before the reward is given, so if giving it counts as the same kind of action, the
  // nested call still runs into the daily limit.
  today.used++;
  server.give(player, blessing.brings);
  server.tell(player, CmdCode.BlessLotteryActiveBc, { lotteryInfo: infoOf(server, player) });
};
