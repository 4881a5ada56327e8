/** Preview of a prank: the victim's changed portrait and speech bubble in the chat. */
import type { InteractionOptionRef } from '../../../../core/config/InteractionOptionRefMgr';
import { PrankPreviewUI } from '../../../../gen/ui/ui/chat/item/PrankPreviewUI';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Same value as `Prank.Head` in `ChatBubble`.
 */
const HEAD = 1;

export class PrankPreview extends PrankPreviewUI {
  override $varName = 'PrankPreview';

  setData({ operateRefId, icon, icon2 }: InteractionOptionRef) {
    const { head } = this;
    // Sets the portrait without any personality first; the prank's picture then replaces either
    // the head or the frame. In the reverse order, this call could overwrite the picture.
    head.setData([]);
    if (operateRefId === HEAD) head.imgHead.skin = PathUtil.getInteractionIcon(icon);
    else head.imgFrame.skin = PathUtil.getInteractionIcon(icon);
    // Pranks without a second picture show bubble 0.
    this.imgBubble.skin = icon2 ? PathUtil.getInteractionIcon(icon2) : PathUtil.getChatBubbleUrl(0);
  }
}
