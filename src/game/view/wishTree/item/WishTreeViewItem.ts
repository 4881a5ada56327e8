/**
 * List entry in the dialog that shows which garments players can draw from the wish tree: the garments of a suit, or
 * single garments with the same number of stars.
 */
import { Image } from '../../../../engine';
import { WishTreeViewItemUI } from '../../../../gen/ui/ui/wishtree/item/WishTreeViewItemUI';
import { listGoods } from '../../item/item/listGoods';
import type { GarmentGroup } from '../sub/poolGarments';

const HEAD = 110;
const ROW = 170;
const IN_ROW = 4;
const STAR = 36;

export class WishTreeViewItem extends WishTreeViewItemUI {
  override $varName = 'WishTreeViewItem';

  static heightOf({ items }: GarmentGroup) {
    return HEAD + ROW * Math.ceil(items.length / IN_ROW);
  }

  setData(group: GarmentGroup) {
    this.height = WishTreeViewItem.heightOf(group);
    this.lbName.text = group.title;
    this.boxStar.destroyChildren();
    for (let star = 0; star < group.star; star++)
      this.boxStar.addChild(new Image('ui/common/com_icon_stars.png')).size(STAR, STAR);
    this.list.height = this.height - HEAD + STAR;
    listGoods(this.list, group.items);
  }
}
