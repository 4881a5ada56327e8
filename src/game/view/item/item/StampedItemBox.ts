/** Cell for a reward that can be claimed once. After that, a stamp covers it. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { Image, type List } from '../../../../engine';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemBox } from './ItemBox';

/**
 * Size of the stamp, and its vertical distance from the middle of the cell. It is raised to leave the number visible.
 */
const [STAMP, RAISED] = [86, -12];

export class StampedItemBox extends ItemBox {
  private readonly stamp = new Image('ui/common/seal_got.png');

  constructor() {
    super();
    this.stamp.size(STAMP, STAMP);
    Object.assign(this.stamp, { centerX: 0, centerY: RAISED });
    this.stamp.visible = this.stamp.mouseEnabled = false;
    this.addChild(this.stamp);
  }

  showClaimed(isClaimed: boolean) {
    this.stamp.visible = isClaimed;
  }
}

/**
 * Fills a list with the items in `goods`, such as "1_100002_50" for 50 diamonds. Stamps the items if the player has
 * claimed them.
 */
export function showStampedItems(list: List, goods: string, isClaimed: boolean) {
  GameUtil.setList(list, ItemUtils.design2itemList(goods), StampedItemBox);
  const draw = (cell: StampedItemBox, index: number) => {
    cell.setData(list.array[index]);
    cell.showClaimed(isClaimed);
  };
  list.renderHandler = draw;
  list.refresh();
}
