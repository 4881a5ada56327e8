/** Dialog for a garment that is new to the player: shows its suit, and how many pieces of this suit the player owns. */
import type { ClothingRef } from '../../../core/config/ClothingRefMgr';
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { type Callback, NodeEvent, runCallback } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { DressClothingSuitDialogUI } from '../../../gen/ui/ui/dress/DressClothingSuitDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { bbLog } from '../../../runtime/log/loggers';

/**
 * Only these two IDs are needed, so a caller can pass a full `ClothingRef` or a small object with
 * both fields.
 */
type Garment = Pick<ClothingRef, 'refId' | 'suitRefId'>;

declare global {
  interface ScreenArgs {
    DressClothingSuitDialog: Garment | readonly [garment: Garment, closed?: Callback | null];
  }
}

export class DressClothingSuitDialog extends BaseMediator<DressClothingSuitDialogUI> {
  static override readonly NAME = 'DressClothingSuitDialog';
  override readonly layout = DressClothingSuitDialogUI;
  /** Darkens the screen behind the dialog almost completely, because the dialog's text has no background of its own. */
  override maskAlpha = 0.88;
  private closed: Callback | null = null;

  override onInitUI() {
    const args = this.getArgs<'DressClothingSuitDialog'>();
    // An array has no `refId` property, so the `in` check tells the two argument forms apart. A
    // bare garment is wrapped as `[args]`, and `closed` then falls back to null, as it does for a
    // pair without a callback.
    const [{ refId, suitRefId }, closed = null] = 'refId' in args ? [args] : args;
    // Stored before the suit is looked up, so that the callback is already in place if the early
    // return below is taken.
    this.closed = closed;
    const { lbGet, lbName, boxAvatar, viewStar, imgClose } = this.view;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
    if (!suit) {
      bbLog.error(`服装${refId}配置所属的套装${suitRefId}不存在！自动关闭套装收集弹窗`);
      this.autoClose(0);
      return;
    }
    const pieces = suit.clothingRefIds;
    lbGet.text = Lang.p319;
    // With five pieces in the suit and two of them owned, the suit's name is followed by `(2/5)`.
    // A piece counts once, however many copies the player has.
    lbName.text = `${suit.name}(${pieces.filter((id) => ItemProxy.re.hasItem(id)).length}/${pieces.length})`;
    DressHelper.putModelWithSuit(boxAvatar, suitRefId);
    DressUtil.setStarByCount(viewStar, suit.star, true);
    imgClose.on(NodeEvent.Tap, this, this.destroy);
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid33, this.view.imgClose);
  }

  override finalClose() {
    // Listeners are notified before the opener's own callback runs. The event carries the dialog's
    // name, so they can tell which dialog closed.
    EventCenter.event(NotifyName.DIALOG_CLOSE, DressClothingSuitDialog.NAME);
    runCallback(this.closed);
  }
}
