/**
 * Data tables of the lantern fair (走马灯会): rewards for logins, tasks and payments, and an exchange of lantern parts for
 * rewards.
 */
import { CyclicityType } from '../../../src/core/defs/CyclicityType';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import type {
  CyclicityActivityChargeRef,
  CyclicityActivityCollectRef,
  CyclicityActivityInvestmentRef,
  CyclicityActivityLoginRef,
  CyclicityActivityTaskRef,
  CyclicityActivityTypeRef,
} from '../../../src/model/cyclicity/cyclicityTables';
import { singleClothes } from './garments';
import { stack } from './stacks';

/** Ids of the parts of a lantern. Players collect them and exchange them for rewards. */
export const [PICTURE, SILK, TASSEL] = [201371, 201372, 201373];
/**
 * A count of 0 yields 0 instead of a stack, and the filter drops it, so `parts(2, 0)` is just two
 * pictures without a stray comma. At least one count must be positive wherever more text is joined
 * on, because `parts(0, 0)` is empty and would leave a bare comma.
 */
const parts = (pictures: number, silk: number, tassels = 0) =>
  [pictures && stack(PICTURE, pictures), silk && stack(SILK, silk), tassels && stack(TASSEL, tassels)]
    .filter(Boolean)
    .join(',');

export const FAIR_PRODUCT = 5220;

/** Returns the row for one page of the lantern fair. Pages without a title (`desc`) are hidden. */
const page = (type: CyclicityType, desc = '', bg = ''): CyclicityActivityTypeRef => ({
  refId: type - CyclicityType.login + 1,
  type,
  desc,
  bg,
  open: desc ? 1 : 0,
});

/**
 * Each row takes its id from the distance between its type and `login`, not from its place in this
 * list, so moving a line doesn't change ids. The four pages without a title still get rows, with
 * `open` set to 0.
 */
const pages = [
  page(CyclicityType.login, '登 录', 'lanternFair_1'),
  page(CyclicityType.shop),
  page(CyclicityType.task, '任 务', 'lanternFair_2'),
  page(CyclicityType.summon),
  page(CyclicityType.treasureRank),
  page(CyclicityType.investment, '投 资', 'lanternFair_3'),
  page(CyclicityType.charge, '累 充', 'lanternFair_4'),
  page(CyclicityType.treasure),
  page(CyclicityType.collect, '扎 灯', 'lanternFair_5'),
];

/**
 * Logins, investment rewards and the sum in `InvestmentReward` all follow this list, so adding a
 * day changes all three.
 */
const days = [1, 2, 3, 4, 5, 6, 7];

/**
 * Odd days add a tassel and the diamonds grow daily: day 3 gives one of each part and 30 diamonds,
 * day 4 a picture, a silk and 40 diamonds. Over the week that makes seven pictures, seven silks
 * and four tassels.
 */
export const fairLogins: CyclicityActivityLoginRef[] = days.map((day) => ({
  refId: day,
  days: day,
  desc: `灯会期间登录${day}天`,
  reward: `${parts(1, 1, day % 2)},${stack(eItem.DIAMONDS, 10 * day)}`,
}));

/**
 * The condition is stored as JSON text, such as `{"type":"visitor","target":10}` for the first
 * task. `desc` states the same number in words, so change both together.
 */
const task = (
  refId: number,
  desc: string,
  type: string,
  target: number,
  way: eGetWay,
  reward: string,
): CyclicityActivityTaskRef => ({
  refId,
  desc,
  reward,
  targetLocation: String(way),
  finishCondition: JSON.stringify({ type, target }),
});

export const fairTasks: CyclicityActivityTaskRef[] = [
  task(1, '接待10位访客', 'visitor', 10, eGetWay.LeafEvent, parts(2, 0)),
  task(2, '接待30位访客', 'visitor', 30, eGetWay.LeafEvent, parts(2, 2)),
  task(3, '为店铺招募50位伙计', 'hire', 50, eGetWay.BUILDING_RECRUIT, parts(0, 2)),
  task(4, '在商店购物5次', 'purchase', 5, eGetWay.Diamond_Shop, parts(1, 1)),
  task(5, '招募门客10次', 'recruit', 10, eGetWay.TalentRecruit, parts(2, 2, 1)),
  task(6, '提升门客30级', 'train', 30, eGetWay.TALENT, parts(2, 2)),
  task(7, '在许愿树下许愿10次', 'wish', 10, eGetWay.DIAMOND_WISH, parts(2, 2, 1)),
];

export const fairInvestment: CyclicityActivityInvestmentRef[] = days.map((day) => ({
  refId: day,
  desc: `第${day}日回礼`,
  reward: `${stack(eItem.DIAMONDS, 100)},${parts(1, 1)}`,
}));

/**
 * `vipExp` counts ten points per yuan while `showProgress` stays in yuan: a charge of 6 yuan has
 * 60 and 6. Deriving both from `yuan` keeps the threshold, the progress and the text in step.
 */
const charge = (refId: number, yuan: number, reward: string): CyclicityActivityChargeRef => ({
  refId,
  vipExp: yuan * 10,
  showProgress: yuan,
  desc: `累计充值${yuan}元`,
  reward,
});

export const fairCharges: CyclicityActivityChargeRef[] = [
  charge(1, 6, `${stack(eItem.ZhaoMuQuan, 2)},${parts(1, 1)}`),
  charge(2, 30, `${stack(eItem.ZhaoMuQuan, 5)},${parts(2, 2, 1)}`),
  charge(3, 98, `${stack(eItem.GOLD_SURFACE, 2)},${parts(3, 3, 2)}`),
  charge(4, 198, `${stack(eItem.GOLD_SURFACE, 5)},${parts(5, 5, 3)}`),
];

/**
 * Picked by position: the third entry of `singleClothes`, then its second garment. Reordering
 * either list silently changes the main prize, and a list that is too short throws while this
 * module loads.
 */
const [, , market] = singleClothes;
const handLantern = market.garments[1].refId;

/**
 * The garment costs five pictures, five silks and four tassels, which the seven logins alone
 * cover. Tassels are the scarce part, since logins give them only on odd days, so check
 * `fairLogins` when changing this cost.
 */
export const fairExchanges: CyclicityActivityCollectRef[] = [
  { refId: 1, count: 1, cost: parts(5, 5, 4), reward: stack(handLantern, 1) },
  { refId: 2, count: 5, cost: parts(2, 2, 1), reward: stack(eItem.ZhaoMuQuan, 3) },
  { refId: 3, count: 3, cost: parts(2, 2), reward: stack(eItem.DIAMONDS, 40) },
  { refId: 4, count: 10, cost: parts(1, 1), reward: stack(eItem.SILVER_SURFACE, 2) },
];

/**
 * `InvestmentReward` is 100 diamonds times seven days, 700 in all, the same as the diamonds that
 * `fairInvestment` hands out day by day. The 100 is written in both places, so they must change
 * together.
 */
export const fairTables = {
  cyclicityActivityTypeRef: pages,
  cyclicityActivityLoginRef: fairLogins,
  cyclicityActivityTaskRef: fairTasks,
  cyclicityActivityInvestmentRef: fairInvestment,
  cyclicityActivityConstantRef: [
    { refId: 'InvestmentProductId', value: String(FAIR_PRODUCT) },
    { refId: 'InvestmentReward', value: stack(eItem.DIAMONDS, 100 * days.length) },
  ],
  cyclicityActivityChargeRef: fairCharges,
  cyclicityActivityCollectRef: fairExchanges,
};
