/** Data tables of the clothing sale (霓裳特卖), where players buy single garments of three suits. */
import { eItem } from '../../../src/core/defs/eItem';
import type {
  GarmentShopConfigRef,
  GarmentShopRef,
  GarmentTabRef,
} from '../../../src/model/dressSale/garmentSaleTables';
import { suitsOfClothes } from './garments';
import { stack } from './stacks';

const chosen = [122, 126, 129].flatMap((wanted) => suitsOfClothes.find(({ id }) => id === wanted) ?? []);

export const garmentShopConfigRef: GarmentShopConfigRef[] = [{ refId: 1, activeCount: 9 }];

export const garmentTabRef: GarmentTabRef[] = chosen.map(({ name }, index) => ({ refId: index + 1, name }));

const PRODUCTS = 4300;

/** Players can buy the last piece of each suit only with tickets, not with real money. */
export const garmentShopRef: GarmentShopRef[] = chosen.flatMap(({ quality, garments }, tab) =>
  garments.map(({ refId }, index) => ({
    refId: (tab + 1) * 100 + index + 1,
    area: tab + 1,
    reward: stack(refId, 1),
    cost: stack(eItem.DressSaleCost, quality - 3),
    productId: index < garments.length - 1 ? PRODUCTS + tab * 20 + index : 0,
  })),
);
