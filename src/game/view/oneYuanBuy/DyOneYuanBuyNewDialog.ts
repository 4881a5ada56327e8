/** Dialog that sells small daily packs (一元特惠). It has its own button on the city screen. */
import { eFnId } from '../../../core/defs/eFnId';
import { onAny } from '../../../framework/Mediator';
import { DyOneYuanBuyNewDialogUI } from '../../../gen/ui/ui/oneYuanBuy/DyOneYuanBuyNewDialogUI';
import { FitRows } from '../../../mg/view/common/FitRows';
import { DyOneYuanBuyProxy } from '../../../model/oneYuanBuy/DyOneYuanBuyProxy';
import type { DyOneYuanBuyVO } from '../../../model/oneYuanBuy/DyOneYuanBuyVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { PackDialog } from '../activity/PackDialog';
import { PackOffer, packNews } from './PackOffer';

/**
 * Opens the packs of one activity as a dialog. The screen argument gives the activity's id,
 * showActivity() takes it, and build() hands the dialog's controls to a PackOffer, which draws the
 * packs and sells them together. Messages in packNews refresh the dialog.
 */
declare global {
  interface ScreenArgs {
    /** Id of the activity that sells the packs. */
    DyOneYuanBuyNewDialog: string;
  }
}

export class DyOneYuanBuyNewDialog extends PackDialog<DyOneYuanBuyNewDialogUI, DyOneYuanBuyVO> {
  static override readonly NAME = 'DyOneYuanBuyNewDialog';
  static override readonly fnId = eFnId.dyOneYuanBuy;
  override readonly layout = DyOneYuanBuyNewDialogUI;
  protected override readonly proxy = DyOneYuanBuyProxy.re;

  override getActivityType() {
    return CmdEnumActivityType.OneYuanBuyActivity;
  }

  override onInitUI() {
    // Added before showActivity(), so that the list has it by the time the packs are shown.
    this.view.list.addComponent(FitRows);
    this.showActivity(this.getArgs<'DyOneYuanBuyNewDialog'>());
  }

  /**
   * Returns the PackOffer without calling show(), unlike build() in DyOneYuanBuyView. The
   * description is set here because PackOffer doesn't know that label.
   */
  protected override build(state: DyOneYuanBuyVO) {
    this.view.lbDesc.text = state.config?.desc ?? '';
    return new PackOffer(this.view, state);
  }

  protected override readonly reactions = onAny(packNews, () => this.refresh());
}
