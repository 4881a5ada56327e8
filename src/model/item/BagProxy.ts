/** Divides the player's items into cells for the bag (行囊), because a cell holds only a limited number of each item. */
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import { ItemProxy } from './ItemProxy';
import { ItemVO } from './ItemVO';

export class BagProxy extends BaseProxy {
  static override readonly NAME = 'BagProxy';

  static get re() {
    return registered(this);
  }

  getTypeItemVOs(type: number) {
    return this.getBagItemVOs(ItemProxy.re.getTypeItemVOs(type));
  }

  getCdkItemVOs() {
    return this.getBagItemVOs(ItemProxy.re.getCdkGifts());
  }

  getBagItemVOs(stacks: readonly ItemVO[]) {
    return stacks.flatMap(cellsOf);
  }
}

/** Maximum number of cells that one item can fill in the bag. */
const MOST_PILES = 100;

/**
 * Splits a number of equal items into cells of the bag. If they need more than `MOST_PILES` cells, the last cell holds
 * all that are left.
 */
function cellsOf(stack: ItemVO): ItemVO[] {
  const { count } = stack;
  if (count <= 0) return [];
  const pile = stack.getItemConfig()?.maxPile;
  if (!pile) return [stack];
  const piles = Math.min(MOST_PILES, Math.ceil(count / pile));
  return Array.from({ length: piles }, (_, index) => {
    const rest = count - index * pile;
    return new ItemVO().setItemVO(stack, index === MOST_PILES - 1 ? rest : Math.min(pile, rest));
  });
}
