/** A one-yuan buy activity that has an icon of its own in the city. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { DyOneYuanBuyNewDialogUI } from '../../../gen/ui/ui/oneYuanBuy/DyOneYuanBuyNewDialogUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DyOneYuanBuyProxy } from '../../../model/oneYuanBuy/DyOneYuanBuyProxy';
import type { DyOneYuanBuyVO } from '../../../model/oneYuanBuy/DyOneYuanBuyVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { PackOffer, packNews } from './PackOffer';

declare global {
  interface ScreenArgs {
    /** The activity's id. */
    DyOneYuanBuyNewDialog: string;
  }
}

export class DyOneYuanBuyNewDialog extends BaseActivityMediator<DyOneYuanBuyNewDialogUI> {
  static override readonly NAME = 'DyOneYuanBuyNewDialog';
  static override readonly fnId = eFnId.dyOneYuanBuy;

  private state: DyOneYuanBuyVO | null = null;
  private offer: PackOffer | null = null;

  override getActivityType() {
    return CmdEnumActivityType.OneYuanBuyActivity;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override init() {
    this.toDialog();
    this.setViewComponent(new DyOneYuanBuyNewDialogUI());
  }

  override onInitUI() {
    const activityId = this.getArgs<string>();
    this.state = DyOneYuanBuyProxy.re.getDyOneYuanBuyVO(activityId);
    if (!this.state?.config) {
      UIHelper.showTips(Lang.p510);
      this.destroy();
      return;
    }
    this.view.lbTitle.text = this.state.info?.activityName ?? '';
    this.view.lbDesc.text = this.state.config.desc;
    this.offer = new PackOffer(this.view, this.state);
    this.offer.show();
    DyOneYuanBuyProxy.re.requestOneYuanBuyInfoList(activityId);
  }

  override onClose() {
    super.onClose();
    this.state = this.offer = null;
  }

  override listNotificationInterests() {
    return packNews;
  }

  override handleNotification() {
    this.offer?.show();
  }
}
