/** Server side of one-yuan gifts (一元好礼): players pay one yuan for rewards on several days, or for a single reward. */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { OneYuanConfigRef as Config, OneYuanDayRef as DayRow } from '../../../src/model/oneYuan/oneYuanTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { priced } from '../../tables/support/priced';
import { type Activity, checkRound, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Offer } from '../offers';
import type { Player } from '../Player';
import { BAD_REQUEST, LOW_VIP, NOTHING_READY, USED_UP } from '../refusals';
import { dayOf } from '../serverZone';

/**
 * Sells three kinds of activity for the same price and hands out their rewards. A single record
 * per player and round, read through `purchaseIn`, links everything: `deliver` stamps the payment
 * time, `claim` adds the ids of the rows it hands out, and `unclaimed` lists the rest. Two kinds
 * spread their rewards over several days and need claim requests after the payment.
 * `OneYuanDisappear` gives its single reward during delivery, so it has no claim handler and
 * leaves `claimed` empty. Replies and broadcasts take the state from `infoOf`, so they must be
 * built after the record has changed.
 */
const { OneYuan, OneYuanNoble, OneYuanDisappear } = CmdEnumActivityType;
type Kind = typeof OneYuan | typeof OneYuanNoble | typeof OneYuanDisappear;
/** Price in hundredths of a yuan. */
const PRICE = 100;

interface Purchase {
  /** When the player paid, or 0 if they haven't paid. */
  since: number;
  /**
   * Holds the `refId` of each row that `claim` has handed out. An id in this list is skipped by
   * both `claim` and `unclaimed`.
   */
  claimed: number[];
}

/**
 * Callers change the returned object in place (`deliver` sets `since`, `claim` pushes to
 * `claimed`), so this has to hand out the stored record and not a copy.
 */
const purchaseIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Purchase>(server, player, round, () => ({ since: 0, claimed: [] }));

/**
 * The `refId` doubles as the day number, with 1 for the day of payment. `claim` compares it with
 * the days passed, so renumbering rows would shift when they become due.
 */
const day = (refId: number, name: string, reward: string): DayRow => ({ refId, name, reward });

const gift: DayRow[] = [
  day(1, '首日好礼', '1_100002_60'),
  day(2, '次日好礼', '1_200118_1'),
  { ...day(3, '三日大礼', '1_100002_120'), mark: 1 },
];
const noble: DayRow[] = [
  day(1, '首日尊礼', '1_200118_2'),
  day(2, '次日尊礼', '1_100002_120'),
  day(3, '三日尊礼', '1_200118_3'),
];
/**
 * Must keep its reward in the first row, because the delivery of this kind reads `gone[0]`
 * directly.
 */
const gone: DayRow[] = [day(1, '转瞬好礼', '1_100002_60,1_200118_1,1_100005_2000')];

const poster = {
  spine: 'single/oneYuan/gift.png',
  pos: '0.46_0_2',
  desc1: '一元也有三日礼',
  desc2: '当日与往后两日各一份',
};

/**
 * `sells` takes the product id and the VIP threshold from here. A kind without `vipLevel` counts
 * as 0, so only `OneYuanNoble` sets a threshold, which is 2.
 */
const configs: Record<Kind, Config> = {
  [OneYuan]: { refId: 1, fnRefId: eFnId.OneYuan, productId: 1501, reminder: '一元购入，连领三日', ...poster },
  [OneYuanNoble]: {
    refId: 1,
    fnRefId: eFnId.OneYuanNoble,
    productId: 1502,
    reminder: '贵客专享，连领三日',
    originalPrice: 30,
    vipLevel: 2,
  },
  [OneYuanDisappear]: { refId: 1, fnRefId: eFnId.OneYuanDisappear, productId: 1503, reminder: '一元即得，过时不候' },
};

/**
 * `rows` has to be the same list that the claim handler of this type uses, because both match it
 * against the same `claimed` ids.
 */
const runs = (type: Kind, activityName: string, rows: readonly DayRow[], tables: Activity['tables']): Activity => ({
  type,
  shown: { activityName },
  played: 7 * Day,
  tables,
  /** Returns all unclaimed rewards, even those for later days, because the player has paid for them. */
  unclaimed(server, player, round) {
    const { since, claimed } = purchaseIn(server, player, round);
    // The one-off kind has already given its reward at payment and never fills `claimed`, so
    // without this exit the reward would be listed a second time.
    if (!since || type === OneYuanDisappear) return undefined;
    const left = rows.filter(({ refId }) => !claimed.includes(refId));
    // When nothing is left, the joined text is empty and becomes `undefined`, the same result as
    // for a player who hasn't paid.
    return left.map(({ reward }) => reward).join(',') || undefined;
  },
});

export const activities: Feature['activities'] = {
  oneYuanGift: runs(OneYuan, '一元好礼', gift, {
    oneYuanPurchaseRef: gift,
    oneYuanPurchaseConfigRef: [configs[OneYuan]],
  }),
  oneYuanNoble: runs(OneYuanNoble, '一元尊礼', noble, {
    oneYuanNobleRef: noble,
    oneYuanNobleConfigRef: [configs[OneYuanNoble]],
  }),
  oneYuanDisappear: runs(OneYuanDisappear, '一元转瞬', gone, {
    oneYuanDisappearRef: gone,
    oneYuanDisappearConfigRef: [configs[OneYuanDisappear]],
  }),
};

/**
 * `claimedRefIds` is the stored array itself, so changing the result would change the player's
 * record.
 */
function infoOf(server: GameServer, player: Player, round: Round) {
  const { since, claimed } = purchaseIn(server, player, round);
  return { activityId: round.activityId, hasPurchased: since > 0, buyTime: BigInt(since), claimedRefIds: claimed };
}

/**
 * Without an `activityId`, this covers all rounds that `roundsOf` returns for the type. An id that
 * matches none gives an empty list, not an error.
 */
const infosOf = ({ server, player }: Call, type: Kind, activityId: string | undefined) =>
  roundsOf(server, type)
    .filter((round) => !activityId || round.activityId === activityId)
    .map((round) => infoOf(server, player, round));

/** Gives the player the unclaimed rewards of all days up to today. */
function claim(call: Call, type: Kind, rows: readonly DayRow[], activityId: string | undefined) {
  const { server, player } = call;
  const round = checkRound(server, type, activityId);
  const purchase = purchaseIn(server, player, round);
  // This must come before the day count: with `since` at 0, the payment would seem to lie far in
  // the past and all rows would be due.
  if (!purchase.since) throw error(BAD_REQUEST);
  // Counts the day of payment as 1. If the player paid on day 100 and claims on day 102, this
  // gives 3, so the rows 1 to 3 are within reach.
  const today = dayOf(call.now) - dayOf(purchase.since) + 1;
  // Missed days stay due: a player who makes the first claim on the third day gets three rows at
  // once.
  const due = rows.filter(({ refId }) => refId <= today && !purchase.claimed.includes(refId));
  if (!due.length) throw error(NOTHING_READY);
  // The ids are recorded before `infoOf` runs below, so the reply already shows these rows as
  // claimed.
  purchase.claimed.push(...due.map(({ refId }) => refId));
  const reward = call.give(due.map(({ reward }) => reward).join(','));
  return { info: infoOf(server, player, round), reward };
}

export const handlers: Handlers = {
  [CmdCode.OneYuanGiftActivityInfo]: ({ activityId }, call) => ({
    oneYuanGiftInfo: infosOf(call, OneYuan, activityId),
  }),
  [CmdCode.OneYuanNobleActivityInfo]: ({ activityId }, call) => ({
    oneYuanNobleInfo: infosOf(call, OneYuanNoble, activityId),
  }),
  // Sends only two of the fields from `infoOf`, since this kind has no later days to count or
  // claim.
  [CmdCode.OneYuanDisappearActivityInfo]: ({ activityId }, call) => ({
    oneYuanDisappearInfo: infosOf(call, OneYuanDisappear, activityId).map(({ activityId, hasPurchased }) => ({
      activityId,
      hasPurchased,
    })),
  }),
  [CmdCode.OneYuanGiftClaim]({ activityId }, call) {
    const { info, reward } = claim(call, OneYuan, gift, activityId);
    return { oneYuanGiftInfo: info, reward };
  },
  [CmdCode.OneYuanNobleClaim]({ activityId }, call) {
    const { info, reward } = claim(call, OneYuanNoble, noble, activityId);
    return { oneYuanNobleInfo: info, reward };
  },
};

/**
 * Builds the offer for one kind. `tell` is called last in `deliver`, when the payment is on
 * record, so an `infoOf` inside it reports the purchase.
 */
function sells(type: Kind, name: string, tell: (server: GameServer, player: Player, round: Round) => void): Offer {
  const { productId, vipLevel = 0 } = configs[type];
  /** Returns the current activity round. Refuses the request if the activity is over. */
  const current = (server: GameServer) => checkRound(server, type, roundsOf(server, type).at(0)?.activityId);
  return {
    products: [priced(productId, name, PRICE)],
    check(server, player) {
      if (server.sum(player, 'vip') < vipLevel) throw error(LOW_VIP);
      // A payment time other than 0 blocks a second purchase within the same round. A new round
      // starts with its own record.
      if (purchaseIn(server, player, current(server)).since) throw error(USED_UP);
    },
    deliver(server, player) {
      const round = current(server);
      // This timestamp is what opens the rewards: `claim` counts days from it, and 0 would still
      // mean unpaid.
      purchaseIn(server, player, round).since = server.now();
      tell(server, player, round);
    },
  };
}

/**
 * The first two callbacks only report the purchase. The third also gives the reward while it
 * builds the message, so dropping that message would drop the reward too.
 */
export const offers: Feature['offers'] = {
  [CmdPayType.OneYuanHaoLi]: sells(OneYuan, '一元好礼', (server, player, round) =>
    server.tell(player, CmdCode.OneYuanGiftBuyBc, { oneYuanGiftInfo: infoOf(server, player, round) }),
  ),
  [CmdPayType.OneYuanNobleOne]: sells(OneYuanNoble, '一元尊礼', (server, player, round) =>
    server.tell(player, CmdCode.OneYuanNobleBuyBc, { oneYuanNobleInfo: infoOf(server, player, round) }),
  ),
  [CmdPayType.OneYuanDisappearOne]: sells(OneYuanDisappear, '一元转瞬', (server, player, round) =>
    server.tell(player, CmdCode.OneYuanDisappearBuyBc, {
      oneYuanDisappearInfo: { activityId: round.activityId, hasPurchased: true },
      reward: server.give(player, gone[0].reward),
    }),
  ),
};
