/** An item of a welcome gift, with a stamp once it was claimed. */
import { Image } from '../../../../engine';
import { ItemBox } from '../../item/item/ItemBox';

const STAMP = 104;

export class EnterGameItemBox extends ItemBox {
  private readonly stamp = new Image('ui/common/seal_got.png');

  constructor() {
    super();
    this.setLabNumFontSize(40);
    this.stamp.size(STAMP, STAMP);
    this.stamp.centerX = this.stamp.centerY = 0;
    this.stamp.visible = false;
    this.addChild(this.stamp);
  }

  showClaimed(isClaimed: boolean) {
    this.stamp.visible = isClaimed;
  }
}
