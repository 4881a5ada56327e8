/** The base of a recharge activity's page: its time, and its rewards below each other. */
import { Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { timer } from '../../../../engine';
import { DyRechargeActivityCommonViewUI } from '../../../../gen/ui/ui/rechargeActivity/DyRechargeActivityCommonViewUI';
import { BaseActivityMediator } from '../../../../mg/view/common/BaseActivityMediator';
import type { DyRechargeActivityVO } from '../../../../model/rechargeActivity/DyRechargeActivityVO';
import { CmdEnumActivityType } from '../../../../runtime/net/protocol/enums';
import { DyRechargeActivityCommonItem } from '../item/DyRechargeActivityCommonItem';

const { DailyRecharge, SignInRecharge } = CmdEnumActivityType;
const praises: Partial<Record<CmdEnumActivityType, string>> = {
  [DailyRecharge]: 'single/recharge/daily.png',
  [SignInRecharge]: 'single/recharge/signIn.png',
};

export abstract class DyRechargeActivityCommonView extends BaseActivityMediator<DyRechargeActivityCommonViewUI> {
  override readonly layout = DyRechargeActivityCommonViewUI;
  protected state: DyRechargeActivityVO | null = null;

  override getActivityType() {
    return DailyRecharge;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override onInitUI() {
    this.view.imgDesc.skin = praises[this.getActivityType()] ?? '';
    this.view.lbCaption.text = Lang.y41;
    this.onReopen();
  }

  override onReopen() {
    this.state = this.getArgs<readonly [DyRechargeActivityVO]>()[0];
    this.show();
    timer.loop(Second, this, this.showCountdown);
    this.showCountdown();
  }

  override onClose() {
    timer.clear(this, this.showCountdown);
    super.onClose();
  }

  override handleNotification() {
    this.show();
  }

  protected show() {
    const { boxTiers } = this.view;
    boxTiers.destroyChildren();
    for (const tier of this.state?.getListData() ?? []) {
      const row = new DyRechargeActivityCommonItem();
      row.setData(tier);
      boxTiers.addChild(row);
    }
  }

  private showCountdown() {
    const left = this.state?.getLeftTimeStr() ?? '';
    this.view.lbCountdown.text = left;
    if (!left) timer.clear(this, this.showCountdown);
  }
}
