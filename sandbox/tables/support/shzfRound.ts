/**
 * Data tables of the fortune festival (四海招福): tasks, an exchange of items, and rewards for each day on which the player
 * pays real money.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { eShzfType } from '../../../src/core/defs/eShzfType';
import { type ShzfExchangeRef, ShzfPrice, type ShzfTypeRef } from '../../../src/model/shzf/shzfTables';
import { stack, stacks } from './stacks';

const { DIAMONDS, GOLD, ZhaoMuQuan, CLOTH, POSTCARD } = eItem;
const { shzfType1, shzfType2, shzfType3, shzfType4, shzfType5 } = eShzfType;

const tabs: readonly (readonly [type: eShzfType, name: string, desc: string])[] = [
  [shzfType1, '招福', '经营有道，处处是福'],
  [shzfType3, '福市', '四海珍品，先到先得，周末另有好货'],
  [shzfType4, '日福', '活动期间充值的每一天都算数'],
  [shzfType2, '花福', '花出去的钻石，也带回福气'],
  [shzfType5, '聚福', '充值越多，福气越厚'],
];

interface Tasks {
  type: eShzfType;
  kind: string;
  /** Id of the item that the task counts, such as diamonds. */
  detail?: number;
  targets: readonly number[];
  desc(target: number): string;
  reward(step: number): string;
}

const tasks: readonly Tasks[] = [
  {
    type: shzfType1,
    kind: 'visitor',
    targets: [5, 20, 50],
    desc: (target) => `接待${target}位访客`,
    reward: (step) => stacks([GOLD, 500 * step], [CLOTH, step]),
  },
  {
    type: shzfType1,
    kind: 'hire',
    targets: [10, 30],
    desc: (target) => `招募${target}位伙计`,
    reward: (step) => stack(ZhaoMuQuan, step),
  },
  {
    type: shzfType2,
    kind: 'spend',
    detail: DIAMONDS,
    targets: [100, 500, 1_500, 4_000],
    desc: (target) => `累计消费${target}钻石`,
    reward: (step) => stacks([ZhaoMuQuan, step], [GOLD, 1_000 * step]),
  },
  {
    type: shzfType5,
    kind: 'yuan',
    targets: [6, 30, 98, 198],
    desc: (target) => `累计充值${target}元`,
    reward: (step) => stacks([DIAMONDS, 60 * step], [ZhaoMuQuan, 2 * step]),
  },
];

/** Kinds of rewards for days with payments. A day counts if the player pays at least `least` hundredths of a yuan. */
export const kindsOfDays = [
  { refId: 1, name: '日日有福', least: 100 },
  { refId: 2, name: '日日厚福', least: 3_000 },
];

const goods: readonly Omit<ShzfExchangeRef, 'refId'>[] = [
  { name: '迎福小礼', num: 1, type: ShzfPrice.Free, productId: 0, diamond: '', reward: stack(GOLD, 1_000) },
  {
    name: '福星请帖',
    num: 5,
    type: ShzfPrice.Items,
    productId: 0,
    diamond: stack(DIAMONDS, 20),
    reward: stack(POSTCARD, 2),
  },
  {
    name: '招贤福袋',
    num: 5,
    type: ShzfPrice.Items,
    productId: 0,
    diamond: stack(GOLD, 2_000),
    reward: stack(ZhaoMuQuan, 1),
  },
  {
    name: '四海福箱',
    num: 3,
    type: ShzfPrice.Money,
    productId: 7101,
    diamond: '',
    reward: stacks([DIAMONDS, 120], [ZhaoMuQuan, 2], [GOLD, 2_000]),
  },
  {
    name: '周末福礼',
    num: 2,
    type: ShzfPrice.Items,
    productId: 0,
    diamond: stack(DIAMONDS, 60),
    reward: stacks([ZhaoMuQuan, 1], [CLOTH, 5]),
    option: [6, 7],
  },
];

export const shzf = {
  shzfConfigRef: [{ refId: 1, fnRefId: eFnId.Shzf }],
  shzfTypeRef: tabs.map(
    ([refId, name, desc], index): ShzfTypeRef => ({
      refId,
      name,
      desc,
      order: index + 1,
      open: 0,
      iconBom: `ui/shzf/tab_${refId}.png`,
      iconTop: `single/shzf/top_${refId}.png`,
    }),
  ),
  shzfTaskRef: tasks.flatMap(({ type, kind, detail, targets, desc, reward }, row) =>
    targets.map((target, step) => ({
      refId: 10 * (row + 1) + step,
      type,
      taskdesc: desc(target),
      finshConditior: JSON.stringify({ type: kind, target, condition: detail }),
      reward: reward(step + 1),
    })),
  ),
  shzfExchangeRef: goods.map((row, index) => ({ refId: index + 1, ...row })),
  shzfRechargeRef: kindsOfDays.map(({ refId, name }) => ({ refId, name })),
  shzfRechargeCountRef: kindsOfDays.flatMap(({ refId: type, least }) =>
    [1, 2, 3, 5].map((day) => ({
      refId: 10 * type + day,
      type,
      day,
      title: `${day}天充值满${least / 100}元`,
      reward: stacks([ZhaoMuQuan, day * type], [GOLD, 1_000 * day]),
    })),
  ),
};
