/**
 * Sample data with which `npm run shot` draws the screen of the clothing sale, where players buy single garments of
 * fine suits with money or tickets.
 */
import { eItem } from '../../src/core/defs/eItem';
import { ItemProxy } from '../../src/model/item/ItemProxy';

export const DressSale = () => undefined;
export const DressSale$tickets = () => {
  ItemProxy.re.getCount = (refId: number) => (refId === eItem.DressSaleCost ? 12 : 0);
};
