/** Dialog where the player chooses how many presents of one kind a soulmate gets. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import type { PointerEvent } from '../../../engine';
import { SoulmateUseItemDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateUseItemDialogUI';
import type { ItemVO } from '../../../model/item/ItemVO';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { ItemNumChangeBase } from '../item/ItemNumChangeBase';

/**
 * Adds the texts and the send request for a gift to the number picker of the base class. The item,
 * the chosen number and the upper limit are inherited, while the soulmate's id is read from the
 * arguments when the player confirms.
 */
type Args = readonly [gift: ItemVO, soulmateRefId: number];

declare global {
  interface ScreenArgs {
    SoulmateUseItemDialog: Args;
  }
}

export class SoulmateUseItemDialog extends ItemNumChangeBase<SoulmateUseItemDialogUI> {
  static override readonly NAME = 'SoulmateUseItemDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateUseItemDialogUI;

  override onInitUI() {
    super.onInitUI();
    const { labName, labDesc, labDetail, uiItem } = this.view;
    labName.text = this.useItemVO.itemName;
    labDesc.text = this.useItemVO.itemDesc;
    uiItem.setData(this.useItemVO);
    // Blanks the number on the icon after `setData` has filled it. The maximum appears in
    // `labDetail` instead.
    uiItem.setLabNum('');
    labDetail.text = `${Lang.p998}:${MathUtil.brief(this._maxNum)}`;
  }

  /**
   * The tapped button is bound under the dialog's name before the request goes out, so the binding
   * exists by the time an answer arrives. This method does not close the dialog.
   */
  protected override btnUse({ target }: PointerEvent) {
    BeMgr.it.bindView(SoulmateUseItemDialog.NAME, BeTransVO.create(target));
    SoulmateProxy.re.sendSoulmateSendGift(
      this.getArgs<'SoulmateUseItemDialog'>()[1],
      this.useItemVO.itemRefId,
      this.changeNum,
    );
  }
}
