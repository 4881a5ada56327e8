/**
 * Server side of the treasure pots, two timed activities: one pot fills with diamonds when players spend diamonds, the
 * other when they pay real money. To empty a pot, players have to buy it first.
 */
import { Day } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { eItem } from '../../../src/core/defs/eItem';
import type {
  CmdTreasureInfo,
  CmdTreasurePotSaveHistory,
  CmdTreasurePotTakeHistory,
} from '../../../src/gen/proto/treasurePot_pb';
import { PotType, type TreasurePotRef } from '../../../src/model/cornucopia/treasurePotTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { priced } from '../../tables/support/priced';
import { stack } from '../../tables/support/stacks';
import { type Activity, checkRound, findRound, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { USED_UP } from '../refusals';

const { treasure_Pot } = CmdEnumActivityType;
const { notStart, ongoing, activityEnd, rewarding } = DynamicActivityState;
const NOT_ACTIVE = 2311;
const EMPTY = 2312;
/** Maximum number of additions in a pot's history. The same limit applies to withdrawals. */
const HISTORY = 100;

/**
 * A player's pot in one round. `diamond` is what the pot holds now and falls to 0 when it is
 * emptied, while `total` adds up everything that has gone in and isn't reduced by withdrawals.
 */
interface Pot {
  isBuy: boolean;
  diamond: number;
  total: number;
  /** Amount that the player has already spent or paid towards the next diamond in the pot. */
  rest: number;
  saves: { amount: number; added: number; time: number }[];
  takes: { count: number; time: number }[];
}

/**
 * Builds an activity around a single table row. Both pots share the same type, so other code tells
 * them apart by that row: by its `type` when filling and by its `productId` when selling.
 */
const pot = (activityName: string, table: TreasurePotRef, times: Partial<Activity>): Activity => ({
  type: treasure_Pot,
  shown: { activityName },
  played: 6 * Day,
  awarded: Day,
  // This changes state as well as returning a value: it takes the diamonds out of a bought pot, so
  // a second call finds nothing. A pot that wasn't bought keeps its diamonds and returns
  // undefined. The withdrawal isn't added to `takes`.
  unclaimed(server, player, round) {
    const own = potOf(server, player, round);
    const count = own.isBuy ? own.diamond : 0;
    own.diamond -= count;
    return count ? stack(eItem.DIAMONDS, count) : undefined;
  },
  tables: { treasurePotRef: [table] },
  ...times,
});

/** The two pots take turns, each for a week. */
export const activities: Feature['activities'] = {
  treasurePot: pot(
    '聚宝盆',
    { refId: 1, productId: 2601, notActiveLimit: 600, type: PotType.Spend, ratio: 10 },
    { pause: 7 * Day },
  ),
  rechargePot: pot(
    '招财盆',
    { refId: 1, productId: 2602, notActiveLimit: 900, type: PotType.Recharge, ratio: 2 },
    { announced: 7 * Day },
  ),
};

export const handlers: Handlers = {
  [CmdCode.TreasurePotInfo]({ activityId }, { server, player }) {
    const round = findRound(server, treasure_Pot, activityId);
    // Without a matching round the reply is empty, not an error.
    return round ? { info: infoOf(server, player, round) } : {};
  },

  [CmdCode.TreasurePotGain]({ activityId }, call) {
    const { server, player } = call;
    // Unlike filling, emptying is still allowed after play has ended, in the states `activityEnd`
    // and `rewarding`.
    const round = checkRound(server, treasure_Pot, activityId, [ongoing, activityEnd, rewarding]);
    const own = potOf(server, player, round);
    if (!own.isBuy) throw error(NOT_ACTIVE);
    const count = own.diamond;
    if (!count) throw error(EMPTY);
    // `count` keeps the amount before the pot is set to 0, and the reply is built afterwards, so
    // it shows the empty pot next to the reward.
    own.diamond = 0;
    // `slice(-HISTORY)` keeps the newest 100 entries and drops the oldest.
    own.takes = [...own.takes, { count, time: call.now }].slice(-HISTORY);
    return { info: infoOf(server, player, round), reward: call.give([[eItem.DIAMONDS, count]]) };
  },

  [CmdCode.TreasurePotHistory]({ activityId }, { server, player }) {
    // The history can also be read in the state `notStart`, in which a withdrawal is refused.
    const round = checkRound(server, treasure_Pot, activityId, [notStart, ongoing, activityEnd, rewarding]);
    const { saves, takes } = potOf(server, player, round);
    const { type } = tableOf(round);
    return {
      activityId,
      saves: saves.map(({ amount, added, time }): Init<CmdTreasurePotSaveHistory> => {
        // The same stored `amount` means VIP experience in one pot and spent diamonds in the
        // other, so the pot's type decides which field of the reply carries it.
        const cause = type === PotType.Recharge ? { vipExp: BigInt(amount) } : { costCount: BigInt(amount) };
        return { type, ...cause, addCount: BigInt(added), time: BigInt(time) };
      }),
      takes: takes.map(
        ({ count, time }): Init<CmdTreasurePotTakeHistory> => ({ count: BigInt(count), time: BigInt(time) }),
      ),
    };
  },
};

export const offers: Feature['offers'] = {
  [CmdPayType.treasurePot]: {
    products: [priced(2601, '聚宝盆', 600), priced(2602, '招财盆', 1_200)],
    check(server, player, { id }) {
      const round = soldBy(server, id);
      // Refuses the sale if the product's pot has no round, if its round isn't in its playing
      // time, or if the player has already bought the pot in this round.
      if (!round || !isPlayed(server, round) || potOf(server, player, round).isBuy) throw error(USED_UP);
    },
    deliver(server, player, { id }) {
      // `check` refuses the purchase if there is no activity round, so the `if` below only satisfies the type checker.
      const round = soldBy(server, id);
      if (!round) return;
      // Buying opens the pot for withdrawals and also lifts the limit on its contents, since
      // `fill` reads the same flag.
      potOf(server, player, round).isBuy = true;
      server.tell(player, CmdCode.TreasurePotBuyBc, { info: infoOf(server, player, round) });
    },
  },
};

export const onCount: Feature['onCount'] = (server, player, kind, amount, detail) => {
  // Other currencies are ignored: only spent diamonds fill this pot.
  if (kind === 'spend' && detail === eItem.DIAMONDS) fill(server, player, PotType.Spend, amount);
  // `amount` is in hundredths of a yuan. The pot counts VIP experience instead: 10 for each yuan.
  if (kind === 'pay') fill(server, player, PotType.Recharge, amount / 10);
};

/**
 * Turns an amount into diamonds at the pot's `ratio` and carries the remainder over. In the
 * spending pot (ratio 10), a `rest` of 7 plus 25 spent makes 32: 3 diamonds go in and 2 stays as
 * the new `rest`. A payment of 6 yuan arrives as 60 and puts 30 diamonds into the other pot (ratio
 * 2).
 */
function fill(server: GameServer, player: Player, type: PotType, amount: number) {
  for (const round of roundsOf(server, treasure_Pot)) {
    const { ratio, notActiveLimit, type: filledBy } = tableOf(round);
    if (filledBy !== type || !isPlayed(server, round)) continue;
    const own = potOf(server, player, round);
    // Until the pot is bought it holds at most `notActiveLimit` diamonds. With 590 of 600 inside,
    // spending 250 is worth 25, but just 10 go in.
    const room = own.isBuy ? Infinity : notActiveLimit - own.diamond;
    const sum = own.rest + amount;
    const added = Math.min(Math.floor(sum / ratio), room);
    // The remainder comes from the whole sum, not from what fitted in. Diamonds above the limit
    // are therefore lost and don't return when the pot is bought later.
    own.rest = sum % ratio;
    // `rest` is already stored at this point, so small amounts still add up. The history and the
    // message to the client are skipped when no diamond was added.
    if (!added) continue;
    own.diamond += added;
    own.total += added;
    own.saves = [...own.saves, { amount, added, time: server.now() }].slice(-HISTORY);
    server.tell(player, CmdCode.TreasurePotInfoBc, { info: infoOf(server, player, round) });
  }
}

/**
 * Each pot's table has exactly one row, the one passed to `pot`.
 */
const tableOf = ({ activity }: Round) => (activity.tables.treasurePotRef as readonly TreasurePotRef[])[0];
const soldBy = (server: GameServer, productId: number) =>
  roundsOf(server, treasure_Pot).find((round) => tableOf(round).productId === productId);

const potOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Pot>(server, player, round, () => ({ isBuy: false, diamond: 0, total: 0, rest: 0, saves: [], takes: [] }));

function infoOf(server: GameServer, player: Player, round: Round): Init<CmdTreasureInfo> {
  const { isBuy, diamond, total } = potOf(server, player, round);
  return { activityId: round.activityId, isBuy, diamond: BigInt(diamond), totalCount: BigInt(total) };
}
