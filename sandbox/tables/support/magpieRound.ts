/** Data tables of the magpie tree (鹊桥许愿): players throw rings into a tree to win clothes and other rewards. */
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import type {
  LimitLotteryExchangeRef,
  LimitLotteryGiftRef,
  LimitLotteryPoolRef,
  LimitLotteryTaskRef,
} from '../../../src/model/limitLottery/limitLotteryTables';
import { magpieSuit, singleClothes } from './garments';
import { stack } from './stacks';

const { LimitLotteryRing: RING, LimitLotteryPearl: PEARL } = eItem;

export const RING_PRODUCT = 5230;

// ---- rewards of the magpie tree

const pieces = magpieSuit.garments.map(({ refId }) => stack(refId, 1));
const finePieces = singleClothes.filter(({ quality }) => quality === 4).flatMap(({ garments }) => garments);
const fine = finePieces.map(({ refId }) => stack(refId, 1));
const things = [
  stack(eItem.NEEDLEWORK, 5),
  stack(eItem.CLOTH, 2),
  stack(eItem.ZhaoMuQuan, 1),
  stack(eItem.SILVER_SURFACE, 3),
  stack(eItem.GOLD, 1_000),
];

/** Chances in percent: for a piece of the suit, and for another fine garment. */
const [OF_SUIT, OF_FINE] = [8, 22];
/** Returns a row for each reward. All rewards have equal chances, which add up to `share` percent. */
const hang = (rewards: readonly string[], share: number) =>
  rewards.map((reward) => ({ reward, weight: share / rewards.length }));

const pool: LimitLotteryPoolRef[] = [
  ...hang(pieces, OF_SUIT),
  ...hang(fine, OF_FINE),
  ...hang(things, 100 - OF_SUIT - OF_FINE),
].map((row, index) => ({ refId: index + 1, ...row }));

// ---- exchange of pearls for rewards

const trade = (refId: number, reward: string, pearls: number, count: number): LimitLotteryExchangeRef => ({
  refId,
  reward,
  cost: stack(PEARL, pearls),
  count,
});

export const magpieTrades: LimitLotteryExchangeRef[] = [
  ...pieces.map((reward, index) => trade(index + 1, reward, 20 + index * 2, 1)),
  trade(21, stack(eItem.ZhaoMuQuan, 1), 4, 10),
  trade(22, stack(eItem.CLOTH, 2), 3, 10),
  trade(23, stack(eItem.GOLD_SURFACE, 1), 5, 5),
];

// ---- tasks and packs that give rings, which players throw into the tree to draw a prize

const task = (
  refId: number,
  typeDesc: string,
  type: string,
  target: number,
  rings: number,
  way: eGetWay,
): LimitLotteryTaskRef => ({
  refId,
  typeDesc,
  reward: stack(RING, rings),
  targetLocation: String(way),
  finishCondition: JSON.stringify({ type, target }),
});

export const magpieTasks: LimitLotteryTaskRef[] = [
  task(1, '活动期间登录1天', 'loginDay', 1, 1, eGetWay.LimitLottery),
  task(2, '活动期间登录3天', 'loginDay', 3, 2, eGetWay.LimitLottery),
  task(3, '接待20位访客', 'visitor', 20, 1, eGetWay.LeafEvent),
  task(4, '招募门客10次', 'recruit', 10, 2, eGetWay.TalentRecruit),
  task(5, '在鹊桥下许愿10次', 'ringWish', 10, 2, eGetWay.LimitLottery),
  task(6, '在鹊桥下许愿50次', 'ringWish', 50, 5, eGetWay.LimitLottery),
];

const gift = (giftId: number, desc: string, rings: number, buyLimit: number): LimitLotteryGiftRef => ({
  giftId,
  desc,
  buyLimit,
  reward: stack(RING, rings),
  cost: '',
  productId: 0,
  vipExp: 0,
});

export const magpieGifts: LimitLotteryGiftRef[] = [
  gift(1, '每日一环', 1, 1),
  { ...gift(2, '充值赠环', 3, 1), vipExp: 60 },
  { ...gift(3, '五环小匣', 5, 2), cost: stack(eItem.DIAMONDS, 420) },
  { ...gift(4, '鹊桥锦匣', 12, 2), productId: RING_PRODUCT },
];

export const magpieTables = {
  limitLotteryConfigRef: [
    {
      refId: 1,
      lotteryItem: RING,
      oncePrice: stack(eItem.DIAMONDS, 100),
      suitRefId: magpieSuit.id,
      odds:
        `每次许愿_「${magpieSuit.name}」部件${OF_SUIT}%，四星服饰${OF_FINE}%，其他好物${100 - OF_SUIT - OF_FINE}%。` +
        '<br><br>愿珠_每次许愿另得一枚，可直接兑换套装部件。',
    },
  ],
  limitLotteryPoolRef: pool,
  limitLotteryExchangeRef: magpieTrades,
  limitLotteryTaskRef: magpieTasks,
  limitLotteryGiftRef: magpieGifts,
};
