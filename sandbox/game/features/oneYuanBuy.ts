/** Server side of small daily packs (一元特惠): one is free, the others are sold for real money, separately or together. */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { elimitBuyGift } from '../../../src/core/defs/elimitBuyGift';
import type { OneYuanBuyRef as Pack } from '../../../src/model/oneYuanBuy/DyOneYuanBuyVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { priced } from '../../tables/support/priced';
import { type Activity, checkRound, findRound, type Round, roundsOf } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, USED_UP } from '../refusals';

const { OneYuanBuyActivity } = CmdEnumActivityType;
/** Status of a pack that the player has already got today. */
const TAKEN = 2;
const ALL = 9;

interface Offer {
  name: string;
  index: elimitBuyGift;
  fnId: eFnId;
  /** Offer whose packs the player must buy before this offer opens. */
  after?: eFnId;
  /**
   * The product id of each paid pack is this number plus the pack's index. The product that contains all packs has the
   * id `products + ALL`.
   */
  products: number;
  /**
   * Prices are in hundredths of a yuan. Only the offer `oneYuan` can have a free pack: the other offers disappear as
   * soon as all their paid packs are bought.
   */
  packs: readonly (readonly [name: string, price: number, reward: string])[];
  /** Items that the player gets with each purchase in addition to the pack, as text: "1_100002_50" is 50 diamonds. */
  gift: string;
}

const offered: Record<string, Offer> = {
  oneYuan: {
    name: '一元特惠',
    index: elimitBuyGift.BuyGift1,
    fnId: eFnId.dyOneYuanBuy,
    products: 2510,
    packs: [
      ['每日小礼', 0, '1_100005_100,1_200127_1'],
      ['招贤小包', 100, '1_200118_1,1_100005_300'],
      ['扩建小包', 300, '1_200002_20,1_100005_500'],
      ['金银小包', 600, '1_200012_1,1_100002_60'],
    ],
    gift: '1_200118_1',
  },
  oneYuanMorning: {
    name: '早市特惠',
    index: elimitBuyGift.BuyGift2,
    fnId: eFnId.DyOneYuanBuy70,
    products: 2521,
    packs: [['早市花篮', 100, '1_200127_5,1_200128_1,1_100005_200']],
    gift: '',
  },
  oneYuanEvening: {
    name: '夜市特惠',
    index: elimitBuyGift.BuyGift3,
    fnId: eFnId.DyOneYuanBuy71,
    after: eFnId.DyOneYuanBuy70,
    products: 2531,
    packs: [['夜市百宝箱', 300, '1_200118_2,1_100005_500']],
    gift: '',
  },
};

/** Returns true if all packs can be bought together, which only makes sense if several cost money. */
const sellsAll = (packs: Offer['packs']) => packs.filter(([, price]) => price).length > 1;

export const activities: Feature['activities'] = Object.fromEntries(
  Object.entries(offered).map(([key, offer]) => [key, activityOf(offer)]),
);

function activityOf({ name, index, fnId, after, products, packs, gift }: Offer): Activity {
  return {
    type: OneYuanBuyActivity,
    shown: { activityName: name },
    played: 7 * Day,
    tables: {
      oneYuanBuyRef: packs.map(([name, price, reward], place) => ({
        refId: place + 1,
        name,
        type: price ? 1 : 0,
        reward,
        productId: price ? products + place : 0,
      })),
      oneYuanBuyConfigRef: [
        {
          refId: 1,
          index,
          fnRefid: fnId,
          uPunlockFnRefid: after,
          productId: sellsAll(packs) ? products + ALL : 0,
          reward: gift,
          desc: `每日零点换新${sellsAll(packs) ? '；未单独购买时，可一次买下全部礼包' : ''}。`,
        },
      ],
    },
  };
}

export const handlers: Handlers = {
  [CmdCode.DynamicOneYuanBuyInfoList]({ activityId }, { server, player }) {
    const round = findRound(server, OneYuanBuyActivity, activityId);
    const isTaken = (pack: Pack) => !!round && server.used(player, useOf(round, pack)) > 0;
    const packs = round ? packsOf(round) : [];
    return { oneYuanBuyInfos: packs.map((pack) => ({ refId: pack.refId, status: isTaken(pack) ? TAKEN : 1 })) };
  },

  [CmdCode.DynamicOneYuanBuyReward]({ activityId, refId }, call) {
    const round = checkRound(call.server, OneYuanBuyActivity, activityId);
    const pack = packsOf(round).find((pack) => pack.refId === refId);
    if (!pack || pack.type) throw error(BAD_REQUEST);
    call.use(useOf(round, pack), 1);
    return { reward: call.give(pack.reward) };
  },
};

const all = Object.values(offered);
const total = ({ packs }: Offer) => packs.reduce((sum, [, price]) => sum + price, 0);

export const offers: Feature['offers'] = {
  [CmdPayType.DynamicOneYuanBuy]: {
    products: all.flatMap(({ products, packs }) =>
      packs.flatMap(([name, price], place) => (price ? priced(products + place, name, price) : [])),
    ),
    check: (server, player, { id }) => check(server, player, id),
    deliver: (server, player, { id }) => deliver(server, player, id),
  },
  [CmdPayType.DynamicOneYuanAllBuy]: {
    // All packs together cost a tenth less than one by one.
    products: all
      .filter(({ packs }) => sellsAll(packs))
      .map((offer) => priced(offer.products + ALL, `${offer.name}全套`, Math.ceil(total(offer) * 0.009) * 100)),
    check: (server, player, { id }) => check(server, player, id),
    deliver: (server, player, { id }) => deliver(server, player, id),
  },
};

const packsOf = ({ activity }: Round) => activity.tables.oneYuanBuyRef ?? [];
const useOf = ({ activityId }: Round, { refId }: Pack) => `${activityId.replace(/_\d+$/, '')} ${refId}`;

/** Returns what a product contains: one pack, or all packs that cost money. */
function soldBy(server: GameServer, productId: number) {
  for (const round of roundsOf(server, OneYuanBuyActivity)) {
    const paid = packsOf(round).filter(({ type }) => type);
    const one = paid.filter((pack) => pack.productId === productId);
    const config = round.activity.tables.oneYuanBuyConfigRef?.[0];
    const isAll = config?.productId === productId;
    if (one.length || isAll) return { round, packs: isAll ? paid : one, gift: config?.reward ?? '' };
  }
  throw error(USED_UP);
}

/** Refuses the purchase if the player must first buy all packs of another offer, and hasn't done so. */
function checkTurn(server: GameServer, player: Player, { activity }: Round) {
  const after = activity.tables.oneYuanBuyConfigRef?.[0].uPunlockFnRefid;
  const before = roundsOf(server, OneYuanBuyActivity).find(
    ({ activity }) => after && activity.tables.oneYuanBuyConfigRef?.[0].fnRefid === after,
  );
  const isLeft = (pack: Pack) => !!before && !!pack.type && !server.used(player, useOf(before, pack));
  if (before && packsOf(before).some(isLeft)) throw error(BAD_REQUEST);
}

function check(server: GameServer, player: Player, productId: number) {
  const { round, packs } = soldBy(server, productId);
  checkTurn(server, player, round);
  if (packs.some((pack) => server.used(player, useOf(round, pack)))) throw error(USED_UP);
}

function deliver(server: GameServer, player: Player, productId: number) {
  const { round, packs, gift } = soldBy(server, productId);
  for (const pack of packs) server.use(player, useOf(round, pack), Infinity);
  const goods = [...packs.map(({ reward }) => reward), gift].filter(Boolean).join(',');
  const refId = packs.map((pack) => pack.refId);
  const reward = server.give(player, goods);
  server.tell(player, CmdCode.DynamicOneYuanBuyRewardBc, { activityId: round.activityId, refId, reward });
}
