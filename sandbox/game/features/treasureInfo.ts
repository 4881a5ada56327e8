/**
 * Server side of the treasure packs: players pay for packs, one by one or all together, and then claim each of them.
 */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { TreasureBuyRef as Pack } from '../../../src/model/oneYuan/TreasureInfoState';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType, TaskState } from '../../../src/runtime/net/protocol/enums';
import { priced } from '../../tables/support/priced';
import { checkRound, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, USED_UP } from '../refusals';

const { TreasureBuyActivity } = CmdEnumActivityType;
const ALL = 1609;
/**
 * In the same unit as `PRICES`. The packs cost 600 + 600 + 1,200 = 2,400 one by one, so buying
 * them together saves 600, or 6 yuan.
 */
const ALL_PRICE = 1_800;

/**
 * The order counts: `offers` matches each pack with its price in `PRICES` by position. A reward is
 * a list of item stacks separated by commas, which is why several rewards can be joined with a
 * comma.
 */
const packs: Pack[] = [
  { refId: 1, name: '招贤宝箱', reward: '1_200118_2,1_100005_1000', productId: 1601 },
  { refId: 2, name: '营造宝箱', reward: '1_100009_150,1_100005_2000', productId: 1602 },
  { refId: 3, name: '珠玉宝箱', reward: '1_100002_180,1_200012_1', productId: 1603 },
];
/** Price of each pack, in hundredths of a yuan. */
const PRICES = [600, 600, 1_200];

/**
 * Both lists hold the `refId` of packs. A claimed pack also stays in `bought`, so a pack waits to
 * be claimed if it is in the first list but not in the second.
 */
interface Purchases {
  bought: number[];
  claimed: number[];
}

const purchasesIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Purchases>(server, player, round, () => ({ bought: [], claimed: [] }));

export const activities: Feature['activities'] = {
  treasureInfo: {
    type: TreasureBuyActivity,
    shown: { activityName: '聚宝礼包' },
    played: 7 * Day,
    tables: {
      treasureBuyRef: packs,
      treasureBuyConfigRef: [
        {
          refId: 1,
          fnRefId: eFnId.TreasureInfo,
          productId: ALL,
          reminder: '三箱珍宝，任君挑选',
          reminder1: '未单独购买时，可一次打包全部宝箱',
        },
      ],
    },
    /** Returns the contents of the packs that the player has paid for, but not claimed. */
    unclaimed(server, player, round) {
      const { bought, claimed } = purchasesIn(server, player, round);
      const left = packs.filter(({ refId }) => bought.includes(refId) && !claimed.includes(refId));
      // With nothing left to hand over, `join` gives an empty string, which is turned into
      // undefined.
      return left.map(({ reward }) => reward).join(',') || undefined;
    },
  },
};

function infoOf(server: GameServer, player: Player, round: Round) {
  const { bought, claimed } = purchasesIn(server, player, round);
  // `claimed` has to be tested first, because a claimed pack is in `bought` too. With `bought` [1,
  // 2] and `claimed` [1], packs 1, 2 and 3 are Finished, Achieved and Accepted.
  const stateOf = (refId: number) => {
    if (claimed.includes(refId)) return TaskState.Finished;
    return bought.includes(refId) ? TaskState.Achieved : TaskState.Accepted;
  };
  return {
    activityId: round.activityId,
    treasureactivityInfos: packs.map(({ refId }) => ({ refId, state: stateOf(refId) })),
  };
}

export const handlers: Handlers = {
  [CmdCode.TreasureActivityInfo]: ({ activityId }, { server, player }) => ({
    treasureactivityInfo: roundsOf(server, TreasureBuyActivity)
      .filter((round) => !activityId || round.activityId === activityId)
      .map((round) => infoOf(server, player, round)),
  }),

  [CmdCode.Treasureclaim]({ activityId, refId }, call) {
    const { server, player } = call;
    const round = checkRound(server, TreasureBuyActivity, activityId);
    const { bought, claimed } = purchasesIn(server, player, round);
    const pack = packs.find((pack) => pack.refId === refId);
    // An unknown pack and one that the player hasn't paid for get the same refusal.
    if (!pack || !bought.includes(pack.refId)) throw error(BAD_REQUEST);
    if (claimed.includes(pack.refId)) throw error(CLAIMED);
    // Recorded before the reply is built, so that `infoOf` already reports the pack as Finished,
    // and a repeated request is refused as claimed.
    claimed.push(pack.refId);
    return { treasureactivityInfo: infoOf(server, player, round), reward: call.give(pack.reward) };
  },
};

/** Returns the activity round that is running now. */
const current = (server: GameServer) =>
  checkRound(server, TreasureBuyActivity, roundsOf(server, TreasureBuyActivity).at(0)?.activityId);

/**
 * Shared by both offers. It adds the packs without looking for duplicates and relies on the
 * `check` of each offer for that. The player gets the new states at once, but the contents only
 * come with a claim.
 */
function deliver(server: GameServer, player: Player, refIds: readonly number[]) {
  const round = current(server);
  purchasesIn(server, player, round).bought.push(...refIds);
  server.tell(player, CmdCode.TreasureBuyBc, { treasureactivityInfo: infoOf(server, player, round) });
}

/**
 * The cast holds because the single offer's products are built from `packs`, so each product id
 * sold there belongs to a pack.
 */
const packOf = (product: number) => packs.find(({ productId }) => productId === product) as Pack;

export const offers: Feature['offers'] = {
  [CmdPayType.TreasureBuyActivityOne]: {
    products: packs.map(({ productId, name }, index) => priced(productId, name, PRICES[index])),
    check(server, player, { id }) {
      // Each pack can be bought once per round. Purchases are stored by round, so a new round
      // starts with empty lists.
      if (purchasesIn(server, player, current(server)).bought.includes(packOf(id).refId)) throw error(USED_UP);
    },
    deliver: (server, player, { id }) => deliver(server, player, [packOf(id).refId]),
  },
  [CmdPayType.TreasureBuyActivityAll]: {
    products: [priced(ALL, '聚宝礼包·一键打包', ALL_PRICE)],
    check(server, player) {
      // The bundle is open only to players who haven't bought any pack in this round. Even one
      // single purchase closes it, so `deliver` can add all three packs without paying twice for
      // one of them.
      if (purchasesIn(server, player, current(server)).bought.length) throw error(USED_UP);
    },
    deliver: (server, player) =>
      deliver(
        server,
        player,
        packs.map(({ refId }) => refId),
      ),
  },
};
