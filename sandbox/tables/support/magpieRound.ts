/** What the magpies' tree holds, and how rings for it are had. */
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import type {
  LimitLotteryExchangeRef,
  LimitLotteryGiftRef,
  LimitLotteryPoolRef,
  LimitLotteryTaskRef,
} from '../../../src/model/limitLottery/limitLotteryTables';
import { magpieSuit, singleClothes } from './garments';

const { LimitLotteryRing: RING, LimitLotteryPearl: PEARL } = eItem;
const of = (refId: number, count: number) => `1_${refId}_${count}`;

export const RING_PRODUCT = 5230;

// ---- the tree

const pieces = magpieSuit.garments.map(({ refId }) => of(refId, 1));
const finePieces = singleClothes.filter(({ quality }) => quality === 4).flatMap(({ garments }) => garments);
const fine = finePieces.map(({ refId }) => of(refId, 1));
const things = [
  of(eItem.NEEDLEWORK, 5),
  of(eItem.CLOTH, 2),
  of(eItem.ZhaoMuQuan, 1),
  of(eItem.SILVER_SURFACE, 3),
  of(eItem.GOLD, 1_000),
];

/** Of a hundred draws. */
const [OF_SUIT, OF_FINE] = [8, 22];
const hang = (rewards: readonly string[], share: number) =>
  rewards.map((reward) => ({ reward, weight: share / rewards.length }));

const pool: LimitLotteryPoolRef[] = [
  ...hang(pieces, OF_SUIT),
  ...hang(fine, OF_FINE),
  ...hang(things, 100 - OF_SUIT - OF_FINE),
].map((row, index) => ({ refId: index + 1, ...row }));

// ---- what pearls bring

const trade = (refId: number, reward: string, pearls: number, count: number): LimitLotteryExchangeRef => ({
  refId,
  reward,
  cost: of(PEARL, pearls),
  count,
});

export const magpieTrades: LimitLotteryExchangeRef[] = [
  ...pieces.map((reward, index) => trade(index + 1, reward, 20 + index * 2, 1)),
  trade(21, of(eItem.ZhaoMuQuan, 1), 4, 10),
  trade(22, of(eItem.CLOTH, 2), 3, 10),
  trade(23, of(eItem.GOLD_SURFACE, 1), 5, 5),
];

// ---- rings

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
  reward: of(RING, rings),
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
  reward: of(RING, rings),
  cost: '',
  productId: 0,
  vipExp: 0,
});

export const magpieGifts: LimitLotteryGiftRef[] = [
  gift(1, '每日一环', 1, 1),
  { ...gift(2, '今日充值赠环', 3, 1), vipExp: 60 },
  { ...gift(3, '五环小匣', 5, 2), cost: of(eItem.DIAMONDS, 420) },
  { ...gift(4, '鹊桥锦匣', 12, 2), productId: RING_PRODUCT },
];

export const magpieTables = {
  limitLotteryConfigRef: [
    {
      refId: 1,
      lotteryItem: RING,
      oncePrice: of(eItem.DIAMONDS, 100),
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
