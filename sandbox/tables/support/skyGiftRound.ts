/**
 * Data tables of the sky gift (天赐福礼), where players choose a reward, and draw until they win it. Includes tasks,
 * chests, packs, and rewards for payments.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import { eSkyGiftType } from '../../../src/core/defs/eSkyGiftType';
import { CmdKfRankType } from '../../../src/runtime/net/protocol/enums';
import { stack, stacks } from './stacks';

const TICKET = eItem.SKY_DRAW_ITEM;
/** Id of the petals that players get with every draw, and exchange for rewards. */
export const PETAL = 150011;
export const SKY_PRODUCT = 4201;
const { DIAMONDS, GOLD, ZhaoMuQuan, WISH_DIAMOND_COIN } = eItem;

const condition = (type: string, target: number, detail?: number) =>
  JSON.stringify({ type, target, ...(detail ? { condition: detail } : {}) });

const pages: readonly (readonly [type: eSkyGiftType, name: string, praised: string])[] = [
  [eSkyGiftType.SkyGiftType8, '天降祈愿', ''],
  [eSkyGiftType.SkyGiftType1, '祈愿任务', ''],
  [eSkyGiftType.SkyGiftType4, '活跃宝箱', ''],
  [eSkyGiftType.SkyGiftType7, '福礼锦匣', ''],
  [eSkyGiftType.SkyGiftType9, '花瓣兑换', ''],
  [eSkyGiftType.SkyGiftType2, '花钻有礼', stack(WISH_DIAMOND_COIN, 10)],
  [eSkyGiftType.SkyGiftType5, '经营有礼', ''],
  [eSkyGiftType.SkyGiftType3, '连日充值', ''],
  [eSkyGiftType.SkyGiftType6, '累计充值', ''],
];

const tasks: readonly (readonly [type: eSkyGiftType, desc: string, condition: string, reward: string])[] = [
  ...[1, 10, 30, 60, 100].map(
    (count) =>
      [
        1,
        `累计祈愿${count}次`,
        condition('skyDraw', count),
        stacks([DIAMONDS, 10 + count], [PETAL, 1 + count / 10]),
      ] as const,
  ),
  ...[100, 500, 1_500, 4_000].map(
    (count) =>
      [2, `累计消费${count}钻石`, condition('spend', count, DIAMONDS), stack(TICKET, Math.ceil(count / 100))] as const,
  ),
  [5, '接待10位访客', condition('visitor', 10), stack(TICKET, 3)],
  [5, '招募30位伙计', condition('hire', 30), stack(TICKET, 3)],
  [5, '提升门客20级', condition('train', 20), stack(TICKET, 4)],
  ...[6, 30, 98].map(
    (count) =>
      [6, `累计充值${count}元`, condition('yuan', count), stacks([TICKET, count / 2], [ZhaoMuQuan, 2])] as const,
  ),
];

const kinds = [
  { refId: 1, name: '连日小充', least: 600, gift: stack(TICKET, 5) },
  { refId: 2, name: '连日大充', least: 3_000, gift: stack(WISH_DIAMOND_COIN, 5) },
];
/**
 * Least sum that players have to pay per day, in hundredths of a yuan, by the id in `kinds`. They get a reward for
 * paying it on several days in a row.
 */
export const leastOf = new Map(kinds.map(({ refId, least }) => [refId, least]));

const daily = [
  { desc: '接待5位访客', condition: condition('visitor', 5), way: eGetWay.LeafEvent },
  { desc: '祈愿3次', condition: condition('skyDraw', 3), way: eGetWay.SkyGift },
  { desc: '在商店购物3次', condition: condition('purchase', 3), way: eGetWay.Diamond_Shop },
];
const days = [1, 3, 5];

export const skyGift = {
  skyGiftConfigRef: [{ refId: 1, fnRefId: eFnId.SkyGift }],
  skyGiftTypeRef: pages.map(([refId, name, showBigReward], index) => ({
    refId,
    name,
    order: index + 1,
    open: 0,
    showBigReward,
  })),
  skyGiftTaskRef: tasks.map(([type, taskdesc, finshConditior, reward], index) => ({
    refId: index + 1,
    type: type as eSkyGiftType,
    taskdesc,
    finshConditior,
    // Rounds the numbers of items down, because some numbers in `tasks` are fractions, such as 1.1.
    reward: reward.replace(/\.\d+/g, ''),
  })),
  skyGiftRechargeRef: kinds.map(({ refId, name, gift }) => ({ refId, name, showBigReward: gift })),
  skyGiftRechargeCountRef: kinds.flatMap(({ refId: type, least, gift }) =>
    [1, 3, 5, 7].map((day) => ({
      refId: 10 * type + day,
      type,
      day,
      title: `连续${day}天充值满${least / 100}元`,
      reward: gift,
    })),
  ),
  skyGiftActiveTypeRef: days.map((day, index) => ({ refId: index + 1, name: `第${day}天`, day })),
  skyGiftActiveTaskRef: days.flatMap((_, index) =>
    daily.map(({ desc, condition: text, way }, place) => {
      const { target, ...rest } = JSON.parse(text);
      const more = target * (index + 1);
      return {
        refId: 10 * (index + 1) + place,
        type: index + 1,
        taskdesc: desc.replace(String(target), String(more)),
        finshConditior: JSON.stringify({ ...rest, target: more }),
        reward: stack(GOLD, 200),
        targetLocation: way,
        value: 20,
      };
    }),
  ),
  skyGiftActiveConfigRef: [30, 60, 90, 120, 180].map((value, index) => ({
    refId: index + 1,
    value,
    reward: index < 4 ? stack(TICKET, index + 1) : stack(DIAMONDS, 200),
  })),
  skyGiftRef: [
    { name: '每日福礼', num: 1, reward: stack(TICKET, 3), productId: 0, diamond: '', daily: 1 },
    { name: '祈愿小匣', num: 5, reward: stack(TICKET, 5), productId: 0, diamond: stack(DIAMONDS, 200), daily: 1 },
    {
      name: '天赐锦匣',
      num: 3,
      reward: stacks([TICKET, 20], [PETAL, 10]),
      productId: SKY_PRODUCT,
      diamond: '',
      daily: 0,
    },
  ].map((pack, index) => ({ refId: index + 1, ...pack })),
  skyGiftDrawConfigRef: [
    {
      refId: 1,
      oneItemCost: stack(TICKET, 1),
      tenItemCost: stack(TICKET, 10),
      wishCount: 50,
      spine: 'ui/skyGift/lantern.png',
      pos: '1_0_0',
      kfRefId: CmdKfRankType.kfSkyGift,
    },
  ],
  skyGiftDrawLotteryRef: [
    [stack(DIAMONDS, 300), 1],
    [stack(WISH_DIAMOND_COIN, 2), 4],
    [stack(ZhaoMuQuan, 1), 8],
    [stack(DIAMONDS, 30), 12],
    [stack(eItem.CLOTH, 2), 15],
    [stack(eItem.SILVER_SURFACE, 1), 25],
    [stack(GOLD, 200), 35],
  ].map(([reward, weight], index) => ({ refId: index + 1, reward: String(reward), weight: Number(weight) })),
  skyGiftWishRef: [
    stack(DIAMONDS, 1_000),
    stack(WISH_DIAMOND_COIN, 15),
    stack(ZhaoMuQuan, 15),
    stack(eItem.FLARESTAR, 5),
  ].map((reward, index) => ({ refId: index + 1, reward })),
  skyGiftExchangeRef: [
    { maxNum: 1, costReward: stack(PETAL, 100), reward: stack(eItem.FLARESTAR, 3), bigReward: 1 },
    { maxNum: 5, costReward: stack(PETAL, 20), reward: stack(WISH_DIAMOND_COIN, 1), bigReward: 0 },
    { maxNum: 10, costReward: stack(PETAL, 10), reward: stack(ZhaoMuQuan, 1), bigReward: 0 },
    { maxNum: 50, costReward: stack(PETAL, 2), reward: stack(GOLD, 200), bigReward: 0 },
  ].map((row, index) => ({ refId: index + 1, ...row })),
};
