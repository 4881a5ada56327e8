/** What the wheels bring: twelve slots each, as often as their weight says. */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { LuckyTurnConfigRef, WheelPrize } from '../../../src/model/luckyTurn/LuckyTurnRefMgr';
import { CmdKfRankType } from '../../../src/runtime/net/protocol/enums';

const { DIAMONDS, GOLD, ZhaoMuQuan, SILVER_SURFACE, CLOTH, NEEDLEWORK, WISH_DIAMOND_COIN, FLARESTAR } = eItem;
const of = (refId: number, count: number) => `1_${refId}_${count}`;

/** What a turn of the lucky wheels takes, and one of the wheel for mansions. */
export const [LUCKY_TOKEN, MANSION_TOKEN] = [150012, 150013];

const slots = (prizes: readonly (readonly [reward: string, weight: number])[]): WheelPrize[] =>
  prizes.map(([reward, weight], index) => ({ refId: index + 1, reward, weight, bigReward: weight < 3 ? 1 : 0 }));

const prices = (token: number, one: number) => ({
  oneCost: of(DIAMONDS, one),
  tenCost: of(DIAMONDS, 9 * one),
  oneItemCost: of(token, 1),
  tenItemCost: of(token, 10),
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

const treasures = slots([
  [of(DIAMONDS, 1_000), 1],
  [of(GOLD, 200), 20],
  [of(ZhaoMuQuan, 1), 8],
  [of(NEEDLEWORK, 5), 14],
  [of(WISH_DIAMOND_COIN, 2), 4],
  [of(SILVER_SURFACE, 1), 14],
  [of(FLARESTAR, 2), 2],
  [of(GOLD, 300), 12],
  [of(DIAMONDS, 100), 6],
  [of(CLOTH, 2), 9],
  [of(DIAMONDS, 40), 8],
  [of(eItem.AFLOWER, 3), 2],
]);
const talents = slots([
  [of(ZhaoMuQuan, 15), 1],
  [of(eItem.BiTong, 5), 18],
  [of(eItem.Miji, 2), 12],
  [of(GOLD, 300), 16],
  [of(ZhaoMuQuan, 2), 6],
  [of(eItem.ZhangPu, 4), 12],
  [of(DIAMONDS, 500), 2],
  [of(GOLD, 200), 14],
  [of(eItem.BaoDian, 1), 7],
  [of(SILVER_SURFACE, 1), 6],
  [of(DIAMONDS, 40), 4],
  [of(ZhaoMuQuan, 5), 2],
]);

const process = [10, 50, 100].map((count, index) => ({
  refId: index + 1,
  turn: 1,
  count,
  reward: of(WISH_DIAMOND_COIN, 1 + index * 2),
}));
const shop = [{ refId: 1, cost: of(DIAMONDS, 250), limit: 5, reward: of(LUCKY_TOKEN, 5) }];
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
export const mansionWheel = {
  luckyMansionConfigRef: [prices(MANSION_TOKEN, 50)],
  luckyMansionLotteryRef: slots([
    [of(eItem.GOLD_SURFACE, 5), 2],
    [of(GOLD, 200), 18],
    [of(eItem.OLD_CITY_ITEM2, 10), 12],
    [of(NEEDLEWORK, 4), 12],
    [of(SILVER_SURFACE, 2), 10],
    [of(eItem.MARKETING_POINT, 20), 12],
    [of(DIAMONDS, 600), 1],
    [of(GOLD, 300), 12],
    [of(eItem.GOLD_SURFACE, 1), 5],
    [of(CLOTH, 2), 8],
    [of(DIAMONDS, 50), 5],
    [of(eItem.OLD_CITY_ITEM2, 30), 3],
  ]),
};

// ---- the lucky draw

export const luckyDraw = {
  luckyDrawConfigRef: [
    {
      refId: 1,
      fnRefid: eFnId.LuckyDraw,
      oneItemCost: of(eItem.LUCK_DRAE_QUAN, 1),
      tenItemCost: of(eItem.LUCK_DRAE_QUAN, 10),
      kfRefId: CmdKfRankType.kfLuckyDraw,
      spine: 'ui/luckyDraw/tree.png',
      pos: '1_0_20',
    },
  ],
  luckyDrawLotteryRef: [
    { reward: of(FLARESTAR, 5), weight: 1, show: 1 },
    { reward: of(DIAMONDS, 800), weight: 1, show: 1 },
    { reward: of(WISH_DIAMOND_COIN, 10), weight: 2, show: 1 },
    { reward: of(ZhaoMuQuan, 10), weight: 2, show: 1 },
    { reward: of(DIAMONDS, 60), weight: 10, show: 0 },
    { reward: of(ZhaoMuQuan, 1), weight: 10, show: 0 },
    { reward: of(CLOTH, 2), weight: 16, show: 0 },
    { reward: of(SILVER_SURFACE, 1), weight: 20, show: 0 },
    { reward: of(GOLD, 250), weight: 38, show: 0 },
  ].map((row, index) => ({ refId: index + 1, ...row })),
};
