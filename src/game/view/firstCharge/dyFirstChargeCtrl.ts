/**
 * Badges (red dots) for unclaimed rewards of the first-payment packs (首充豪礼): on the city screen, and on the tab for
 * each day.
 */
import { eFirstType } from '../../../core/defs/eFirstType';
import { eFnId } from '../../../core/defs/eFnId';
import { DyFirstChargeProxy } from '../../../model/firstCharge/DyFirstChargeProxy';
import { CHARGE_DAYS } from '../../../model/firstCharge/DyFirstChargeVO';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

const { dyFirstCharge, FIRST_CHARGE_TAB } = eFnId;
/** Packs that set the badge on the city screen. The most expensive pack has a badge only in the dialog. */
const badged = [eFirstType.type6, eFirstType.type30, eFirstType.type198, eFirstType.type648];

class FirstChargeFn extends RPBaseFn<DyFirstChargeCtrl> {
  protected override onCheck() {
    for (const activityId of DyFirstChargeProxy.re.activityMap.keys()) this.owner.checkActivityRp(activityId);
    return true;
  }
}

class DyFirstChargeCtrl extends RPFnCtrl {
  protected readonly fn = new FirstChargeFn(this, dyFirstCharge);

  getTabBaseRpPath() {
    return RPPathMgr.fnId2(dyFirstCharge, FIRST_CHARGE_TAB);
  }

  getTabRpPath(day: number) {
    return RPPathMgr.p2(this.getTabBaseRpPath(), day);
  }

  checkActivityRp(activityId: string) {
    const state = DyFirstChargeProxy.re.getDyFirstChargeVO(activityId);
    const isOn =
      this.isUse(dyFirstCharge) && !!state?.isGoing && badged.some((tier) => state.isHaveFirstChargeReward(tier));
    this.toggle(isOn, RPPathMgr.p2(RPPathMgr.prePath(dyFirstCharge), activityId));
  }

  checkTab(activityId: string, tier: eFirstType) {
    const state = DyFirstChargeProxy.re.getDyFirstChargeVO(activityId);
    for (const day of CHARGE_DAYS) {
      this.toggle(!!state?.isGoing && state.isFirstChargeHaveReward(tier, day), this.getTabRpPath(day));
    }
  }
}

export const dyFirstChargeCtrl = new DyFirstChargeCtrl();
