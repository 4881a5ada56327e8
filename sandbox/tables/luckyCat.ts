/** Data tables of lucky cats (招财猫). Each shop of a player can have a cat, which increases the shop's income. */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { BuildingCatRef as Cat, CatLevelRef as Level } from '../../src/model/building/config/LuckyCatRefMgr';
import { CmdItemType } from '../../src/runtime/net/protocol/enums';
import { givenBy, item } from './support/itemRows';
import { stack, stacks } from './support/stacks';

export const keys = { BuildingCatRef: ['buildingRefId'], BuildingCatLevelRef: ['level'] };

const BELL = 200391;
const SHOPS = 8;
/** Shop whose cat is free. Players buy the other cats with real money. */
export const FIRST_CAT = 1;

export const ItemRef = [
  item(BELL, '招财铃', '猫儿爱玩的铃铛，常滚落在店铺的角落里。', 3, {
    type: CmdItemType.bell,
    obtainMethod: givenBy(eGetWay.mainShop),
  }),
];

export const BuildingCatRef: Cat[] = Array.from({ length: SHOPS }, (_, index) => ({
  buildingRefId: index + 1,
  productId: index + 1 === FIRST_CAT ? 0 : 3200 + index + 1,
  levelItemId: BELL,
  accReward: stacks([eItem.DIAMONDS, 300 + 100 * index], [BELL, 10]),
}));

const HIGHEST = 100;

/** At level 1, a cat gives only a daily reward. From level 2 on, it also increases the shop's income. */
export const BuildingCatLevelRef: Level[] = Array.from({ length: HIGHEST }, (_, index) => ({
  level: index + 1,
  makeMoneySpeed: Math.round(2 * index * 1.06 ** index),
  costCount: Math.min(20, 3 + index),
  reward: `${stack(eItem.GOLD, 200 * (index + 1))}${index % 5 === 4 ? `,${stack(eItem.DIAMONDS, 50)}` : ''}`,
  desc: index % 5 === 4 ? '猫儿翻了个身' : '猫儿更精神了',
}));

export const ResultCodeRef: Result[] = [
  { refId: 1510, tip: '这家店铺还没有招财猫' },
  { refId: 1511, tip: '这只铃铛已经被拾走了' },
];
