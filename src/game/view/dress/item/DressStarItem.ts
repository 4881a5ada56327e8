/** Row of stars that shows the quality of a garment or a suit. */
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { Image } from '../../../../engine';
import { DressStarItemUI } from '../../../../gen/ui/ui/dress/item/DressStarItemUI';

const SIZE = 36;
const STAR = 'ui/common/com_icon_stars.png';

export class DressStarItem extends DressStarItemUI {
  override $varName = 'DressStarItem';

  /** Shows the stars of a garment or a suit. `offset` is the space between two stars. */
  setData(row: { refId: number; star?: number } | null, isShown = true, offset = 0) {
    this.visible = isShown && !!row;
    this.space = offset;
    if (row) this.setStar(row.star ?? ItemRefMgr.it.getItemRef(row.refId)?.order ?? 0);
  }

  setStar(count: number) {
    while (this.children.length > count) this.children[count].destroy();
    while (this.children.length < count) {
      const star = this.addChild(new Image());
      star.size(SIZE, SIZE).skin = STAR;
    }
  }
}
