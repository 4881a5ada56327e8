/** List entry for a chest that the player can buy during a search for ingredients: shows its price. */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { EventSelectItemUI } from '../../../../gen/ui/ui/feast/item/EventSelectItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class EventSelectItem extends EventSelectItemUI {
  override $varName = 'EventSelectItem';

  setData(price: ItemVO | undefined) {
    this.imgCost.skin = price?.getItemIcon() ?? '';
    this.lbCost.text = price ? MathUtil.brief(price.count) : Lang.p992;
  }

  select(selected: boolean) {
    this.imgBg.skin = selected ? 'ui/feast/jfy_32.png' : 'ui/feast/jfy_31.png';
  }
}
