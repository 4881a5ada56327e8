/** The garment sale: a garment for money, and one for tickets that she has. */
import { eItem } from '../../src/core/defs/eItem';
import { ItemProxy } from '../../src/model/item/ItemProxy';

export const DressSale = () => undefined;
export const DressSale$tickets = () => {
  ItemProxy.re.getCount = (refId: number) => (refId === eItem.DressSaleCost ? 12 : 0);
};
