/** Box at a step of the story. It opens at once: the server's reply to the step already contains the rewards. */
import { ItemUtils } from '../../item/ItemUtils';
import { MainlineEventBase } from '../MainlineEventBase';

export class MainlineEventBox extends MainlineEventBase {
  protected override onStart() {
    this.onFinish(true, ItemUtils.server2itemList(this.info.reply?.reward));
  }
}
