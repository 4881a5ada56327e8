/** A box by the way: what it held came with the step. */
import { ItemUtils } from '../../item/ItemUtils';
import { MainlineEventBase } from '../MainlineEventBase';

export class MainlineEventBox extends MainlineEventBase {
  protected override onStart() {
    this.onFinish(true, ItemUtils.server2itemList(this.info.reply?.reward));
  }
}
