/** The badges of eggs and of the handbook. */
import { eFnId } from '../../../core/defs/eFnId';
import { PetProxy } from '../../../model/pet/PetProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPTalentPetCtrl } from './RPTalentPetCtrl';

class PetFn extends RPBaseFn<PetCtrl> {
  protected override onCheck() {
    this.owner.updatePetTicket();
    this.owner.updateBook();
    return true;
  }
}

class PetCtrl extends RPBaseCtrl {
  private readonly fn = new PetFn(this, eFnId.pet);

  /** Of each function one controller hears: it tells the other. */
  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.pet, () => {
      this.init();
      RPTalentPetCtrl.throttle();
    });
    wishes.uiSwitch?.set(eFnId.pet, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.fn.throttle();
    this.updateFreeLottery();
  }

  updatePetTicket() {
    const { re } = PetProxy;
    if (this.fn.isUse()) this.toggle(re.hasTenTicket(), re.getRPPathLotteryTen());
  }

  /** Told by each answer of the eggs, not by the clock. */
  updateFreeLottery() {
    const { re } = PetProxy;
    if (this.fn.isUse()) this.toggle(re.hasPetFreeLottery(), re.getRPPathLotteryOne());
  }

  updateBook() {
    const { re } = PetProxy;
    const isOn = re.hasAnyBookCanActive() || re.hasAnyPetCanActive();
    if (this.fn.isUse()) this.toggle(isOn, re.getRPPathLotteryBook());
  }
}

export const petCtrl = new PetCtrl();
