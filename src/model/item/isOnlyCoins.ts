/**
 * Recognizes updates in which only the player's coins have changed. Such updates are so frequent that some screens
 * ignore them.
 */
import { eItem } from '../../core/defs/eItem';

export const isOnlyCoins = (changed: readonly number[]) => changed.length === 1 && changed[0] === eItem.DOLLAR;
