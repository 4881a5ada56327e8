/**
 * Dialog that sells limited packs (限购礼包), which can be bought only a few times. Used for activities that have their own
 * button on the city screen.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { onAny } from '../../../framework/Mediator';
import { DyLimitBuyGiftNewDialogUI } from '../../../gen/ui/ui/limitBuyGift/DyLimitBuyGiftNewDialogUI';
import { DyLimitBuyGiftProxy } from '../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import type { DyLimitBuyGiftVO } from '../../../model/limitBuyGift/DyLimitBuyGiftVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { PackDialog } from '../activity/PackDialog';
import { GiftTabs, giftNews } from './GiftTabs';

/**
 * Shows the packs of one activity, whose id is the first opening argument. `onInitUI` hands the id
 * to `showActivity`, and `build` turns the activity's state into a `GiftTabs` that starts on the
 * requested tab. Afterwards the news in `giftNews` refreshes the dialog. The declaration below
 * gives `getArgs` the types of these arguments.
 */
declare global {
  interface ScreenArgs {
    DyLimitBuyGiftNewDialog: readonly [activityId: string, tab?: number];
  }
}

export class DyLimitBuyGiftNewDialog extends PackDialog<DyLimitBuyGiftNewDialogUI, DyLimitBuyGiftVO> {
  static override readonly NAME = 'DyLimitBuyGiftNewDialog';
  static override readonly fnId = eFnId.dyLimitBuyGift;
  override readonly layout = DyLimitBuyGiftNewDialogUI;
  protected override readonly proxy = DyLimitBuyGiftProxy.re;

  override getActivityType() {
    return CmdEnumActivityType.LimitBuyGiftActivity;
  }

  /**
   * Without arguments the fallback has no second element, so `build` passes undefined and
   * `GiftTabs` starts on its default tab 0.
   */
  private get asked() {
    return this.getArgs<'DyLimitBuyGiftNewDialog'>() ?? [''];
  }

  override onInitUI() {
    this.showActivity(this.asked[0]);
  }

  protected override build(state: DyLimitBuyGiftVO) {
    return new GiftTabs(this.view, state, this.asked[1]);
  }

  protected override readonly reactions = onAny(giftNews, () => this.refresh());
}
