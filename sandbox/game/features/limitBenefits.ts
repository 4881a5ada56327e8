/** Server side of benefit packs (限时福利): players buy packs, some of which open only after others are bought. */
import { Day } from '../../../src/core/defs/Constants';
import { eItem } from '../../../src/core/defs/eItem';
import type { LimitBenefitsRef } from '../../../src/model/limitBenefits/limitBenefitsTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { priced } from '../../tables/support/priced';
import { stack, stacks } from '../../tables/support/stacks';
import { checkRound, findRound, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, NOT_DONE, USED_UP } from '../refusals';

/**
 * Packs reach players by two routes that share one record of purchases. Free packs and packs for
 * diamonds are bought with a request, while packs with a `productId` go through the payment offer.
 * Both routes call `check` first and `hand` last, so limits and prerequisites are the same for
 * both. The purchase counts belong to the player's state in a round and are keyed by pack id.
 */
const { LimitBenefits } = CmdEnumActivityType;
const { DIAMONDS, ZhaoMuQuan, NEEDLEWORK, CLOTH, SILVER_SURFACE, GOLD_SURFACE, GOLD } = eItem;

const tags = ['迎 客', '裁 衣', '招 贤'].map((name, index) => ({ refId: index + 1, name }));
const [GUESTS, CLOTHES, TALENTS] = tags.map(({ refId }) => refId);

/**
 * Fills in the defaults of a free pack: no cost, no product, no prerequisite and no discount. Rows
 * that differ spread the result and then set their own values, which must come after the spread to
 * take effect.
 */
const pack = (refId: number, type: number, name: string, maxCount: number, reward: string): LimitBenefitsRef => ({
  refId,
  type,
  name,
  maxCount,
  reward,
  cost: '',
  productId: 0,
  preRefs: '',
  discount: 0,
  discounTlabel: '折',
});

const packs: LimitBenefitsRef[] = [
  pack(1, GUESTS, '迎客小礼', 1, stacks([GOLD, 1_000], [ZhaoMuQuan, 1])),
  { ...pack(2, GUESTS, '招财礼', 3, stacks([GOLD, 3_000], [SILVER_SURFACE, 2])), cost: stack(DIAMONDS, 60) },
  { ...pack(3, GUESTS, '聚宝礼', 2, stacks([DIAMONDS, 80], [GOLD, 5_000])), productId: 5240, discount: 6 },
  {
    ...pack(4, GUESTS, '满堂彩', 1, stacks([DIAMONDS, 400], [GOLD_SURFACE, 3], [ZhaoMuQuan, 5])),
    productId: 5241,
    preRefs: '2#3',
    discount: 4,
  },
  pack(5, CLOTHES, '针线包', 1, stack(NEEDLEWORK, 5)),
  {
    ...pack(6, CLOTHES, '布匹礼', 5, stacks([CLOTH, 3], [NEEDLEWORK, 5])),
    cost: stack(DIAMONDS, 80),
    discount: 7,
  },
  { ...pack(7, CLOTHES, '绸缎庄', 2, stacks([CLOTH, 12], [eItem.FLARESTAR, 2])), productId: 5242 },
  pack(8, TALENTS, '访贤帖', 1, stack(ZhaoMuQuan, 2)),
  { ...pack(9, TALENTS, '招贤礼', 5, stack(ZhaoMuQuan, 3)), cost: stack(DIAMONDS, 180), discount: 6 },
  { ...pack(10, TALENTS, '名士宴', 3, stack(ZhaoMuQuan, 12)), cost: stack(DIAMONDS, 600), preRefs: '9', discount: 5 },
];

/**
 * Prices by product id, in hundredths of a yuan, so 3_000 is 30 yuan. A pack with a new
 * `productId` needs an entry here too, because `offers` looks its price up by that id.
 */
const prices: Record<number, number> = { 5240: 600, 5241: 3_000, 5242: 1_800 };

export const activities: Feature['activities'] = {
  benefits: {
    type: LimitBenefits,
    shown: { activityName: '限时福利', description: '各色礼包限量开售，买完一档，下一档更实惠。' },
    played: 4 * Day,
    pause: 3 * Day,
    tables: { limitBenefitsRef: packs, limitBenefitsTypeRef: tags },
  },
};

const boughtIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Record<string, number>>(server, player, round, () => ({}));

/** Refuses the purchase if the pack's limit is reached, or if the player must buy certain other packs first. */
function check(
  server: GameServer,
  player: Player,
  round: Round,
  { refId, maxCount, preRefs }: LimitBenefitsRef,
  count = 1,
) {
  const bought = boughtIn(server, player, round);
  const before = preRefs ? preRefs.split('#').map(Number) : [];
  // A prerequisite counts as met when that pack is bought up to its own limit, not just once. Pack
  // 4 has '2#3', which becomes [2, 3], so it opens after three purchases of pack 2 and two of pack
  // 3.
  if (packs.some((one) => before.includes(one.refId) && (bought[one.refId] ?? 0) < one.maxCount)) throw error(NOT_DONE);
  // The whole request is refused if it would pass the limit. With 3 of 5 bought, a count of 3
  // gives 6 and fails, while a count of 2 passes.
  if ((bought[refId] ?? 0) + count > maxCount) throw error(USED_UP);
}

/** Counts a purchase, and gives the player the items of the pack. */
function hand(server: GameServer, player: Player, round: Round, { refId, reward }: LimitBenefitsRef, count = 1) {
  const bought = boughtIn(server, player, round);
  // Changes the round's state in place, so the reply below already reports the new total.
  bought[refId] = (bought[refId] ?? 0) + count;
  return { info: { refId, count: bought[refId] }, rewards: server.give(player, reward, count) };
}

export const handlers: Handlers = {
  [CmdCode.LimitBenefitsInfo]({ activityId }, { server, player }) {
    const round = findRound(server, LimitBenefits, activityId);
    // Without a round the reply is an empty list rather than a refusal. Object keys are strings,
    // hence the conversion of `refId` below.
    const bought = round ? Object.entries(boughtIn(server, player, round)) : [];
    return { infos: bought.map(([refId, count]) => ({ refId: Number(refId), count })) };
  },

  [CmdCode.LimitBenefitsBuy]({ activityId, refId = 0, count = 1 }, call) {
    const { server, player } = call;
    const round = checkRound(server, LimitBenefits, activityId);
    const wanted = packs.find((pack) => pack.refId === refId);
    // Packs for real money have an empty `cost`, so without this test a plain request would hand
    // them out for nothing.
    if (!wanted || wanted.productId) throw error(BAD_REQUEST);
    // Comes before the payment, so that a refused purchase takes no diamonds.
    check(server, player, round, wanted, count);
    if (wanted.cost) call.take(wanted.cost, count);
    return hand(server, player, round, wanted, count);
  },
};

const soldFor = packs.filter(({ productId }) => productId > 0);
/**
 * The cast holds for ids from `products`, which is built from the same list.
 */
const packOf = (id: number) => soldFor.find(({ productId }) => productId === id) as LimitBenefitsRef;

export const offers: Feature['offers'] = {
  [CmdPayType.LimitBenefitsActivityType]: {
    products: soldFor.map(({ productId: id, name }) => priced(id, name, prices[id])),
    check(server, player, { id }) {
      const [round] = roundsOf(server, LimitBenefits);
      // A payment names no activity, so the first round of this type is used, and it must be in
      // its playing time.
      if (!round || !isPlayed(server, round)) throw error(USED_UP);
      check(server, player, round, packOf(id));
    },
    deliver(server, player, { id }) {
      const [round] = roundsOf(server, LimitBenefits);
      // Limits are not tested again here, since `check` belongs to the time before the payment.
      if (round) server.tell(player, CmdCode.LimitBenefitsPurchaseBc, hand(server, player, round, packOf(id)));
    },
  },
};
