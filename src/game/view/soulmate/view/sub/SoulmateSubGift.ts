/** Tab page where the player gives presents to a soulmate. */
import { EventCenter } from '../../../../../framework/EventCenter';
import { SoulmateSubGiftUI } from '../../../../../gen/ui/ui/soulmate/view/sub/SoulmateSubGiftUI';
import { CmdCode } from '../../../../../runtime/net/CmdCode';
import { listGifts } from '../../item/SoulmateGiftItem';

/**
 * Lists the gifts for one soulmate, and lists them again on each ItemBc message until onDestroy
 * removes the listener.
 */
export class SoulmateSubGift extends SoulmateSubGiftUI {
  private soulmateRefId = 0;

  constructor() {
    super();
    EventCenter.ED.on(CmdCode.ItemBc, this, this.draw);
  }

  update(soulmateRefId: number) {
    this.soulmateRefId = soulmateRefId;
    this.draw();
  }

  private draw() {
    // The listener exists from the constructor on, so a message can arrive before update has set
    // an id. The id 0 means there is nothing to list yet.
    if (this.soulmateRefId) listGifts(this.listGiveItem, this.soulmateRefId);
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }
}
