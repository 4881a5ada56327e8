/**
 * Reward box at a step of the story. It needs no request, because the server's reply to the step contains the rewards.
 */
import { ItemUtils } from '../../item/ItemUtils';
import { MainlineEventBase } from '../MainlineEventBase';

export class MainlineEventBox extends MainlineEventBase {
  protected override onStart() {
    this.onFinish(true, ItemUtils.server2itemList(this.info.reply?.reward));
  }
}
