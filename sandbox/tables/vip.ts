/**
 * Data tables of VIP levels (贵客特权): their benefits and packs, and how much stamina and how many attempts and likes
 * players can buy each day.
 */
import type { ActivityCopyPriceRef as Price } from '../../src/core/config/ActivityCopyPriceRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { VipLimitGiftRef as Gift, VipLevelRef as Level } from '../../src/core/config/VipLevelRefMgr';
import type { VipModuleChallengeCountRef as Counts } from '../../src/core/config/VipModuleChallengeCountRefMgr';
import { eActivityCopyPrice } from '../../src/core/defs/eActivityCopyPrice';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { FashionCompetitionRef } from './fashionCompetition';
import { offer, stands } from './support/functions';
import { stack, stacks } from './support/stacks';

export const FunctionOpenRef = [
  stands(eFnId.vip, { name: 'VIP' }),
  stands(eFnId.VipChargeGift, {
    ...offer,
    name: '尊享礼包',
    icon: 'vipGift',
    order: 6,
    getWayRefId: eGetWay.VipChargeGift,
  }),
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.Vip, name: '贵客特权', jumpClass: eFnId.vip, showJump: 1 },
  { id: eGetWay.VipChargeGift, name: '尊享礼包', jumpClass: eFnId.VipChargeGift, showJump: 1 },
];

export const keys = { VipModuleChallengeCountRef: ['vipLevel', 'itemRefId'] };

/** VIP points that each level needs. Players get ten points for each yuan that they pay. */
const scores = [0, 10, 60, 300, 980, 2_000, 5_000, 10_000, 20_000, 40_000, 80_000, 150_000, 300_000];

const { DIAMONDS, GOLD, SILVER_SURFACE, ZhaoMuQuan, OLD_CITY_ITEM2, NEEDLEWORK, CLOTH } = eItem;

// ---- stamina and attempts: limits and prices

/**
 * Items that players need for battles, visits and other actions. Spent items come back with time, up to `limit`.
 * Players can also buy them, `gives` at a time.
 */
const counted = [
  { itemRefId: eItem.PHYSICAL, priceType: eActivityCopyPrice.stamina, limit: 60, gives: 30 },
  { itemRefId: eItem.POSTCARD, priceType: eActivityCopyPrice.postcard, limit: 5, gives: 1 },
  { itemRefId: eItem.HOUSE_CONTRACT, priceType: eActivityCopyPrice.contract, limit: 5, gives: 1 },
  { itemRefId: eItem.GUILD_TRIAL_CHALLENGE, priceType: eActivityCopyPrice.guildTrial, limit: 3, gives: 1 },
  { itemRefId: eItem.BargainNum, priceType: eActivityCopyPrice.bargain, limit: 3, gives: 1 },
  { itemRefId: eItem.INJECTION_NUM, priceType: eActivityCopyPrice.investment, limit: 5, gives: 1 },
  {
    itemRefId: eItem.FASHION_COMPETITION_LIKE_COUNT,
    priceType: eActivityCopyPrice.competitionLike,
    limit: 10,
    gives: 5,
  },
  { itemRefId: eItem.STALL_STRENGTH, priceType: eActivityCopyPrice.stallStrength, limit: 10, gives: 5 },
];
const buysAt = (level: number) => 2 + level;

export const VipModuleChallengeCountRef: Counts[] = scores.flatMap((_, vipLevel) =>
  counted.map(({ itemRefId, priceType, limit, gives }) => ({
    vipLevel,
    itemRefId,
    priceType,
    canBuyLimit: buysAt(vipLevel),
    reward: stack(itemRefId, gives),
    restoreLimit: limit + Math.floor((limit * Math.floor(vipLevel / 4)) / 5),
  })),
);

export const ActivityCopyPriceRef: Price[] = counted.flatMap(({ priceType }) =>
  [20, 40, 60, 100, 150].map((diamonds, index) => ({
    refId: 100 * priceType + index + 1,
    type: priceType,
    time: index + 1,
    cost: stack(DIAMONDS, diamonds),
  })),
);

// ---- VIP levels and their benefits

const limitsAt = (level: number) => ({
  vehicleCapacity: 50 + 10 * level,
  soulmateRandomDialogCountLimit: level,
  arenaPointCanRewardMaxMinutes: 60 * (8 + level),
  fashionShowCanRewardMaxMinutes: 60 * (8 + level),
  fashionCompetitionLikeLimit: 5 + level,
  globalTalentBuyLimit: 1 + Math.floor(level / 2),
  maxTalentNum: Math.floor(level / 4),
});

/** How many likes a day players can give to friends in the fashion competition, before VIP levels add more. */
const [{ friendLikeLimit }] = FashionCompetitionRef;

/**
 * Returns the list of a VIP level's benefits as text, and the number of benefits that are better than at the level
 * below. These come first in the text.
 */
function privileges(level: number) {
  const lines = (at: number) => {
    const limits = limitsAt(at);
    return [
      `体力、拜帖等每日各可购买${buysAt(at)}次`,
      `车库可停放${limits.vehicleCapacity}辆座驾`,
      `竞技与服饰展的收益最多积攒${limits.arenaPointCanRewardMaxMinutes / 60}小时`,
      `时装大赛每日可为好友点赞${friendLikeLimit + limits.fashionCompetitionLikeLimit}次`,
      `每位名士每日可多拜访${limits.globalTalentBuyLimit}次`,
      ...(limits.maxTalentNum ? [`上阵门客增加${limits.maxTalentNum}名`] : []),
    ];
  };
  const before = level ? lines(level - 1) : [];
  const fresh = lines(level).filter((line) => !before.includes(line));
  const known = lines(level).filter((line) => before.includes(line));
  const marked = fresh.map((line) => line.replace(/\d+/, '<font color="#b5540f">$&</font>'));
  return { dec: [...marked, ...known].join('<br>'), new: fresh.length };
}

const TOP = scores.length - 1;

export const VipLevelRef: Level[] = scores.map((vipScore, level) => ({
  refId: level,
  name: `VIP${level}`,
  vipScore,
  maxShowLevel: Math.min(TOP, Math.max(5, level + 3)),
  // The pack for level 0 is free.
  price: stack(DIAMONDS, 60 * level),
  priceShow: stack(DIAMONDS, 200 * (level + 1)),
  rewardBuy: stacks(
    [ZhaoMuQuan, 1 + level],
    [SILVER_SURFACE, 2 + level],
    [OLD_CITY_ITEM2, 5 * (level + 1)],
    level > 2 ? [CLOTH, 2 * level] : level ? [NEEDLEWORK, 5 * level] : [GOLD, 300],
  ),
  ...privileges(level),
  recommend: level === 4 || level === 7 ? 1 : 0,
  ...limitsAt(level),
}));

// ---- packs for real money

export const VIP_GIFT_PRODUCT = 3300;

export const VipLimitGiftRef: Gift[] = [1, 3, 5, 7, 9].map((vipLevel, index) => ({
  refId: index + 1,
  vipLevel,
  productId: VIP_GIFT_PRODUCT + vipLevel,
  oldPrice: [18, 68, 128, 328, 648][index],
  reward: stacks([DIAMONDS, 100 * (vipLevel + 1)], [ZhaoMuQuan, 2 * vipLevel], [SILVER_SURFACE, 5 * vipLevel]),
}));

export const ResultCodeRef: Result[] = [
  { refId: 2401, tip: 'VIP等级不足' },
  { refId: 2402, tip: '此礼包已经买过了' },
  { refId: 2403, tip: '此次数不能购买' },
];
