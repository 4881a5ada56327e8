/** Returns true if only the number of coins has changed. This happens all the time, so some screens ignore it. */
import { eItem } from '../../core/defs/eItem';

export const isOnlyCoins = (changed: readonly number[]) => changed.length === 1 && changed[0] === eItem.DOLLAR;
