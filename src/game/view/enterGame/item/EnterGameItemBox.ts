/** Item of a welcome gift, with a stamp once the gift has been claimed. */
import { StampedItemBox } from '../../item/item/StampedItemBox';

export class EnterGameItemBox extends StampedItemBox {
  constructor() {
    super();
    this.setLabNumFontSize(40);
  }
}
