/** Cuts what the player owns into the cells of the bag. */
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

/** More cells of one item help nobody. */
const MOST_PILES = 100;

/** A cell holds one pile at most, but for the last that is shown. */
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
