/** An item that comes once, with a stamp over it as soon as it was claimed. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { Image, type List } from '../../../../engine';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemBox } from './ItemBox';

/** It leaves the count free. */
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

/** The goods of an item string. */
export function showStampedItems(list: List, goods: string, isClaimed: boolean) {
  GameUtil.setList(list, ItemUtils.design2itemList(goods), StampedItemBox);
  const draw = (cell: StampedItemBox, index: number) => {
    cell.setData(list.array[index]);
    cell.showClaimed(isClaimed);
  };
  list.renderHandler = draw;
  list.refresh();
}
