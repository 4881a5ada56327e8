/**
 * Data tables of monthly cards (月卡), which players buy for daily rewards and bonuses. The tables also say after which
 * story stages the client offers a card.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { MonthlyCardRef as Card, MonthlyCardPushRef as Push } from '../../src/core/config/MonthlyCardRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eMonthCardType } from '../../src/core/defs/eMonthCardType';
import { offer, stands } from './support/functions';

const { silver, gold, life, eternalGoldDiamond } = eMonthCardType;
const { Monthly_Card } = eGetWay;

export const FunctionOpenRef = [
  stands(eFnId.monthCard, { ...offer, name: '月卡', icon: 'monthCard', order: 45, getWayRefId: Monthly_Card }),
];

export const GetAwayRef: Jump[] = [{ id: Monthly_Card, name: '月卡', jumpClass: eFnId.monthCard, showJump: 1 }];

/** Returns the lines that describe a card, both on the screen of the cards and in the dialog that offers one. */
const brings = (...lines: string[]) => ({ desc: lines.join('<br>'), desc1: lines.join('<br>') });
/**
 * Returns a monthly card's bonus for the story: stages cost less of this item, or give more of it. `change` is in
 * ten-thousandths: -2000 means 20 % less.
 */
const inStory = (item: eItem, change: number) => [[1, item, 0, change]];

export const MonthlyCardRef: Card[] = [
  {
    refId: silver,
    name: '银月卡',
    productId: 1211,
    days: 30,
    opendays: 1,
    mainReward: '1_100002_300,1_100009_50',
    dailyReward: '1_100002_100,1_100005_1000',
    makeMoneyEffect: 300,
    effect: inStory(eItem.DOLLAR, -2000),
    ...brings('剧情自动前行，花费少20%', '店铺收益提升3%', '每日奖励，连领30天'),
  },
  {
    refId: gold,
    name: '金月卡',
    productId: 1212,
    productId2: 1213,
    days: 30,
    days2: 90,
    opendays: 1,
    mainReward: '1_100002_680,1_200118_3',
    dailyReward: '1_100002_200,1_100052_1',
    makeMoneyEffect: 500,
    effect: inStory(eItem.GOLD, 2000),
    ...brings('剧情三倍速，银两另攒20%', '店铺收益提升5%', '每日奖励，连领30天'),
    // This text mentions that the card is sold for two different durations.
    desc: '剧情三倍速，银两另攒20%<br>店铺收益提升5%<br>有30天与90天两档',
  },
  {
    refId: life,
    name: '终身月卡',
    productId: 1214,
    days: 0,
    opendays: 2,
    mainReward: '1_100002_980,1_200118_5',
    dailyReward: '1_100002_80,1_100009_20',
    makeMoneyEffect: 500,
    effect: [],
    ...brings('剧情超级加速', '店铺收益提升5%', '每日奖励，终身可领'),
  },
  {
    refId: eternalGoldDiamond,
    name: '金钻卡',
    productId: 1215,
    days: 0,
    opendays: 3,
    mainReward: '1_100002_1980,1_200118_10',
    dailyReward: '1_100002_150,1_200118_1',
    makeMoneyEffect: 1000,
    effect: [],
    ...brings('店铺收益提升10%', '每日奖励，终身可领'),
  },
];

/**
 * The client offers these monthly cards after certain story stages, at most once a day. It doesn't do so after stages
 * that unlock a feature, because it then presents the new feature.
 */
const rarely = { rechargeAmount: 0, dailyPushLimit: 1, pushLimit: 3 };
export const MonthlyCardPushRef: Push[] = [
  { ...rarely, refId: silver, pushStage: 303, passStage: 304 },
  { ...rarely, refId: gold, pushStage: 402, passStage: 403 },
];

/** Story stages after which the client offers the first-payment packs. */
export const ConstantRef: Constant[] = [203, 401, 501, 505].map((condition, index) => ({
  refId: `FIRST_CHARGE_SHOW${index ? index + 1 : ''}`,
  value: JSON.stringify({ condition }),
}));
