/** Whether nothing but coins changed in the bag, as happens all the time. */
import { eItem } from '../../core/defs/eItem';

export const isOnlyCoins = (changed: readonly number[]) => changed.length === 1 && changed[0] === eItem.DOLLAR;
