/** The recharge screen's page of the day's small packs. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { DyOneYuanBuyViewUI } from '../../../gen/ui/ui/oneYuanBuy/DyOneYuanBuyViewUI';
import { BaseActivitySubMediator } from '../../../mg/view/common/BaseActivitySubMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DyOneYuanBuyProxy } from '../../../model/oneYuanBuy/DyOneYuanBuyProxy';
import type { DyOneYuanBuyVO } from '../../../model/oneYuanBuy/DyOneYuanBuyVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { PackOffer, packNews } from './PackOffer';

export class DyOneYuanBuyView extends BaseActivitySubMediator<DyOneYuanBuyViewUI> {
  static override readonly NAME = 'DyOneYuanBuyView';
  static readonly fnId = eFnId.dyOneYuanBuy;

  private state: DyOneYuanBuyVO | null = null;
  private offer: PackOffer | null = null;

  override getActivityType() {
    return CmdEnumActivityType.OneYuanBuyActivity;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override init() {
    this.setViewComponent(new DyOneYuanBuyViewUI());
  }

  override onInitUI() {
    const { re } = DyOneYuanBuyProxy;
    const activityId = this.getArgs<string | null>();
    this.state = activityId ? re.getDyOneYuanBuyVO(activityId) : re.findFirstOpenActivity();
    if (!this.state) {
      UIHelper.showTips(Lang.p510);
      this.owner.destroy();
      return;
    }
    this.offer = new PackOffer(this.view, this.state);
    this.offer.show();
    re.requestOneYuanBuyInfoList(this.state.activityId);
  }

  override onClose() {
    this.state = this.offer = null;
  }

  override listNotificationInterests() {
    return packNews;
  }

  override handleNotification() {
    this.offer?.show();
  }
}
