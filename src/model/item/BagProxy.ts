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

/** A cell holds one pile at most. */
function cellsOf(stack: ItemVO): ItemVO[] {
  const { count } = stack;
  if (count <= 0) return [];
  const pile = stack.getItemConfig()?.maxPile;
  if (!pile) return [stack];
  return Array.from({ length: Math.ceil(count / pile) }, (_, index) =>
    new ItemVO().setItemVO(stack, Math.min(pile, count - index * pile)),
  );
}
