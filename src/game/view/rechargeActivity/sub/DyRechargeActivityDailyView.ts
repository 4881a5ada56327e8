/** Page with rewards for the payments of one day (充值有礼). */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { onAny } from '../../../../framework/Mediator';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { DyRechargeActivityCommonView } from './DyRechargeActivityCommonView';

/** Type of activities that count the money paid. Other types count VIP experience. */
const MONEY = 2;

export class DyRechargeActivityDailyView extends DyRechargeActivityCommonView {
  static override readonly NAME = 'DyRechargeActivityDailyView';
  static override readonly fnId = eFnId.DyDailyRecharge;

  protected override readonly reactions = onAny(
    [CmdCode.DailyRechargeReward, CmdCode.DailyRechargeBc, CmdCode.DailyRechargeInfo],
    () => this.show(),
  );

  protected override show() {
    super.show();
    const { lbToday, lbRecharge } = this.view;
    const countsMoney = this.state?.getRechargeConfigType() === MONEY;
    const recharged = this.state?.getRechargeStr() ?? '';
    lbToday.text = `${countsMoney ? Lang.x243 : Lang.p643}:`;
    lbRecharge.text = countsMoney ? recharged : recharged + Lang.x6;
  }
}
