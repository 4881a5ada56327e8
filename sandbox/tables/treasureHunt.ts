/** Data tables of the treasure hunt (寻宝): players draw rewards from a ring of slots. */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import type {
  TreasureDailyRewardRef as Daily,
  TreasureRef as Prices,
  TreasureRewardRef as Slot,
} from '../../src/model/treasureHunt/DynamicTreasureRefMgr';
import { stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { stack, stackOf } from './support/stacks';

/**
 * Builds the rows behind the treasure hunt: its entry and link, the compass item, prices, the
 * ring, daily rewards and the rules text. `slots` is the shared source: `treasureRewardRef` turns
 * it into the ring, while `chances` and `sure` turn the same list into the text of
 * `SystemDescRef`, so the odds shown follow the odds in the table. An item added to `slots` also
 * needs a name in `nameOf`.
 */
const { TREASURE, DIAMONDS, GOLD, ZhaoMuQuan, CLOTH, NEEDLEWORK, SILVER_SURFACE, WISH_DIAMOND_COIN, FLARESTAR } = eItem;

export const FunctionOpenRef = [
  stands(eFnId.DynamicTreasure, {
    name: '寻宝',
    parentId: eFnId.welfare,
    order: 9,
    getWayRefId: eGetWay.DynamicTreasure,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.DynamicTreasure, name: '寻宝', jumpClass: eFnId.DynamicTreasure, showJump: 1 },
];

export const ItemRef: Item[] = [
  item(TREASURE, '寻宝罗盘', '指针所向，必有宝藏。', 4, { obtainMethod: givenBy(eGetWay.DynamicTreasure) }),
];

export const treasureBuyCost = stack(DIAMONDS, 50);
export const ConstantRef: Constant[] = [{ refId: 'treasureBuyCost', value: treasureBuyCost }];

/**
 * Ten draws at once cost nine compasses, one less than ten single draws.
 */
export const treasureRef: Prices[] = [
  { refId: 1, onceCost: stack(TREASURE, 1), tenCost: stack(TREASURE, 9), bg: 'treasure' },
];

/**
 * Rewards in the slots from which players draw, with the chance of each in percent. Rare rewards also have a number of
 * draws after which players are sure to get them.
 */
const slots: readonly (readonly [reward: string, weight: number, sureAfter?: number])[] = [
  [stack(FLARESTAR, 3), 1, 60],
  [stack(GOLD, 200), 20],
  [stack(NEEDLEWORK, 5), 14],
  [stack(ZhaoMuQuan, 1), 8],
  [stack(DIAMONDS, 300), 2, 30],
  [stack(GOLD, 300), 15],
  [stack(SILVER_SURFACE, 1), 12],
  [stack(WISH_DIAMOND_COIN, 3), 3, 20],
  [stack(CLOTH, 2), 9],
  [stack(DIAMONDS, 40), 6],
  [stack(eItem.AFLOWER, 2), 6],
  [stack(eItem.BaoDian, 1), 4],
];

/**
 * Slots are numbered from 1 in list order. A missing third value becomes `specialTimes` 0; the
 * first slot gives index 1, weight 1 and specialTimes 60. The weights add up to 100. Keep that
 * sum, because `chances` prints them as percentages.
 */
export const treasureRewardRef: Slot[] = slots.map(([reward, weight, specialTimes = 0], index) => ({
  index: index + 1,
  reward,
  weight,
  specialTimes,
}));

export const treasureDailyRewardRef: Daily[] = [
  [1, stack(TREASURE, 1)],
  [10, stack(DIAMONDS, 60)],
  [30, stack(WISH_DIAMOND_COIN, 2)],
  [60, stack(ZhaoMuQuan, 5)],
].map(([number, reward], index) => ({ refId: index + 1, number: Number(number), reward: String(reward) }));

/**
 * Keyed by item id. An id without an entry would show up as "undefined" in the rules text.
 */
const nameOf: Partial<Record<number, string>> = {
  [FLARESTAR]: '流星纱',
  [GOLD]: '银两',
  [NEEDLEWORK]: '绣线荷包',
  [ZhaoMuQuan]: '招募令',
  [DIAMONDS]: '钻石',
  [SILVER_SURFACE]: '银钱袋',
  [WISH_DIAMOND_COIN]: '心愿笺',
  [CLOTH]: '云锦',
  [eItem.AFLOWER]: '芍药',
  [eItem.BaoDian]: '陶朱宝典',
};
const chances = slots.map(([reward, weight]) => {
  const [refId, count] = stackOf(reward);
  return `${nameOf[refId]}×${count} ${weight}%`;
});
/**
 * Slots without a guaranteed draw return an empty array, which `flatMap` drops. Three sentences
 * remain, the first being 每60次必得流星纱×3.
 */
const sure = slots.flatMap(([reward, , times]) => {
  const [refId, count] = stackOf(reward);
  return times ? `每${times}次必得${nameOf[refId]}×${count}` : [];
});

export const SystemDescRef: Rules[] = [
  { refId: eSysType.probability156, desc: `每次寻宝_${chances.join('，')}。<br><br>必中_${sure.join('，')}。` },
];
