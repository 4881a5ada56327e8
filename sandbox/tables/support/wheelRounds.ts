/**
 * Data tables of three prize draws: the lucky wheel (幸运转盘, 名士转盘), the mansion wheel (豪宅转盘) and the lucky draw (鸿运大抽奖).
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { LuckyTurnConfigRef, WheelPrize } from '../../../src/model/luckyTurn/LuckyTurnRefMgr';
import { CmdKfRankType } from '../../../src/runtime/net/protocol/enums';
import { stack } from './stacks';

const { DIAMONDS, GOLD, ZhaoMuQuan, SILVER_SURFACE, CLOTH, NEEDLEWORK, WISH_DIAMOND_COIN, FLARESTAR } = eItem;

/** Ids of the tokens that pay for a spin: one for the lucky wheels, one for the mansion wheel. */
export const [LUCKY_TOKEN, MANSION_TOKEN] = [150012, 150013];

/**
 * The position in the list gives `refId`, starting at 1, so a prize inserted in the middle
 * renumbers all prizes after it. The weight alone decides `bigReward`: weights 1 and 2 give 1, and
 * a weight of 3 or more gives 0. Changing a weight from 2 to 3 therefore also removes that mark.
 */
const slots = (prizes: readonly (readonly [reward: string, weight: number])[]): WheelPrize[] =>
  prizes.map(([reward, weight], index) => ({ refId: index + 1, reward, weight, bigReward: weight < 3 ? 1 : 0 }));

/**
 * Ten spins cost as many diamonds as nine single ones: with `one` = 60, `tenCost` is 540. Tokens
 * give no such discount, since ten spins take ten of them.
 */
const prices = (token: number, one: number) => ({
  oneCost: stack(DIAMONDS, one),
  tenCost: stack(DIAMONDS, 9 * one),
  oneItemCost: stack(token, 1),
  tenItemCost: stack(token, 10),
});

const config = (fnRefid: number, spine: string): LuckyTurnConfigRef => ({
  ...prices(LUCKY_TOKEN, 60),
  fnRefid,
  maxNum: 200,
  imgBg: 'ui/luckyTurn/wheel.png',
  imgTitle: '',
  spine,
  pos: '1_0_0',
  kfRefId: CmdKfRankType.kfLuckyDraw,
});

/**
 * The weights add up to 100, so each one is also the prize's share in percent. Keep that sum when
 * you change a weight.
 */
const treasures = slots([
  [stack(DIAMONDS, 1_000), 1],
  [stack(GOLD, 200), 20],
  [stack(ZhaoMuQuan, 1), 8],
  [stack(NEEDLEWORK, 5), 14],
  [stack(WISH_DIAMOND_COIN, 2), 4],
  [stack(SILVER_SURFACE, 1), 14],
  [stack(FLARESTAR, 2), 2],
  [stack(GOLD, 300), 12],
  [stack(DIAMONDS, 100), 6],
  [stack(CLOTH, 2), 9],
  [stack(DIAMONDS, 40), 8],
  [stack(eItem.AFLOWER, 3), 2],
]);
const talents = slots([
  [stack(ZhaoMuQuan, 15), 1],
  [stack(eItem.BiTong, 5), 18],
  [stack(eItem.Miji, 2), 12],
  [stack(GOLD, 300), 16],
  [stack(ZhaoMuQuan, 2), 6],
  [stack(eItem.ZhangPu, 4), 12],
  [stack(DIAMONDS, 500), 2],
  [stack(GOLD, 200), 14],
  [stack(eItem.BaoDian, 1), 7],
  [stack(SILVER_SURFACE, 1), 6],
  [stack(DIAMONDS, 40), 4],
  [stack(ZhaoMuQuan, 5), 2],
]);

/**
 * Gives 1, 3 and 5 coins at 10, 50 and 100 spins, which makes 9 coins for a player who reaches all
 * three counts.
 */
const process = [10, 50, 100].map((count, index) => ({
  refId: index + 1,
  turn: 1,
  count,
  reward: stack(WISH_DIAMOND_COIN, 1 + index * 2),
}));
/**
 * Five tokens for 250 diamonds make 50 per spin, less than the 60 of a single spin and the 54 of a
 * spin bought in a set of ten.
 */
const shop = [{ refId: 1, cost: stack(DIAMONDS, 250), limit: 5, reward: stack(LUCKY_TOKEN, 5) }];
/**
 * Spreading this object copies only references. Both lucky wheels share these two arrays, so a
 * changed row applies to both.
 */
const more = { luckyTurnProcessRewardRef: process, luckyTurnShopRef: shop };

export const treasureWheel = {
  luckyTurnConfigRef: [config(eFnId.LuckyTurn, '')],
  luckyTurnLotteryRef: treasures,
  ...more,
};
export const talentWheel = {
  luckyTurnConfigRef: [config(eFnId.LuckyTurn159, '')],
  luckyTurnLotteryRef: talents,
  ...more,
};
/**
 * Takes only the four price fields from `prices`, and has no rows for spin counts or a shop. The
 * weights add up to 100 here too. The prize with weight 3 is just above the limit in `slots`, so
 * it isn't marked as big.
 */
export const mansionWheel = {
  luckyMansionConfigRef: [prices(MANSION_TOKEN, 50)],
  luckyMansionLotteryRef: slots([
    [stack(eItem.GOLD_SURFACE, 5), 2],
    [stack(GOLD, 200), 18],
    [stack(eItem.OLD_CITY_ITEM2, 10), 12],
    [stack(NEEDLEWORK, 4), 12],
    [stack(SILVER_SURFACE, 2), 10],
    [stack(eItem.MARKETING_POINT, 20), 12],
    [stack(DIAMONDS, 600), 1],
    [stack(GOLD, 300), 12],
    [stack(eItem.GOLD_SURFACE, 1), 5],
    [stack(CLOTH, 2), 8],
    [stack(DIAMONDS, 50), 5],
    [stack(eItem.OLD_CITY_ITEM2, 30), 3],
  ]),
};

/**
 * This draw has no price in diamonds, only in tickets. Its rows don't pass through `slots`: `show`
 * is written by hand, so it must be set again when a weight changes.
 */
export const luckyDraw = {
  luckyDrawConfigRef: [
    {
      refId: 1,
      fnRefid: eFnId.LuckyDraw,
      oneItemCost: stack(eItem.LUCK_DRAE_QUAN, 1),
      tenItemCost: stack(eItem.LUCK_DRAE_QUAN, 10),
      kfRefId: CmdKfRankType.kfLuckyDraw,
      spine: 'ui/luckyDraw/tree.png',
      pos: '1_0_20',
    },
  ],
  luckyDrawLotteryRef: [
    { reward: stack(FLARESTAR, 5), weight: 1, show: 1 },
    { reward: stack(DIAMONDS, 800), weight: 1, show: 1 },
    { reward: stack(WISH_DIAMOND_COIN, 10), weight: 2, show: 1 },
    { reward: stack(ZhaoMuQuan, 10), weight: 2, show: 1 },
    { reward: stack(DIAMONDS, 60), weight: 10, show: 0 },
    { reward: stack(ZhaoMuQuan, 1), weight: 10, show: 0 },
    { reward: stack(CLOTH, 2), weight: 16, show: 0 },
    { reward: stack(SILVER_SURFACE, 1), weight: 20, show: 0 },
    { reward: stack(GOLD, 250), weight: 38, show: 0 },
  ].map((row, index) => ({ refId: index + 1, ...row })),
};
