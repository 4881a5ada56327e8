/** A limit-buy gift activity that has an icon of its own in the city. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { DyLimitBuyGiftNewDialogUI } from '../../../gen/ui/ui/limitBuyGift/DyLimitBuyGiftNewDialogUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DyLimitBuyGiftProxy } from '../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import type { DyLimitBuyGiftVO } from '../../../model/limitBuyGift/DyLimitBuyGiftVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { GiftTabs, giftNews } from './GiftTabs';

declare global {
  interface ScreenArgs {
    DyLimitBuyGiftNewDialog: readonly [activityId: string, tab?: number];
  }
}

export class DyLimitBuyGiftNewDialog extends BaseActivityMediator<DyLimitBuyGiftNewDialogUI> {
  static override readonly NAME = 'DyLimitBuyGiftNewDialog';
  static override readonly fnId = eFnId.dyLimitBuyGift;

  private state: DyLimitBuyGiftVO | null = null;
  private tabs: GiftTabs | null = null;

  override getActivityType() {
    return CmdEnumActivityType.LimitBuyGiftActivity;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override init() {
    this.toDialog();
    this.setViewComponent(new DyLimitBuyGiftNewDialogUI());
  }

  override onInitUI() {
    const [activityId, tab = 0] = this.getArgs<ScreenArgs['DyLimitBuyGiftNewDialog']>() ?? [''];
    this.state = DyLimitBuyGiftProxy.re.getDyLimitBuyGiftVO(activityId);
    if (!this.state?.refConfig) {
      UIHelper.showTips(Lang.p510);
      this.destroy();
      return;
    }
    this.view.lbTitle.text = this.state.info?.activityName ?? '';
    this.tabs = new GiftTabs(this.view, this.state, tab);
    this.tabs.show();
    DyLimitBuyGiftProxy.re.sendLimitBuyGiftInfo(activityId);
  }

  override onClose() {
    super.onClose();
    this.state = this.tabs = null;
  }

  override listNotificationInterests() {
    return giftNews;
  }

  override handleNotification() {
    this.tabs?.show();
  }
}
