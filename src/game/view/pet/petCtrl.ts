/** Badges for hatching pets (灵宠) and for the handbook of pets. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { CommonName } from '../../../model/common/CommonName';
import { PetProxy } from '../../../model/pet/PetProxy';
import { checkAgainAt } from '../../../redpoint/checkAgainAt';
import { type Follows, itemCount, savedKey } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPTalentPetCtrl } from './RPTalentPetCtrl';

class PetFn extends RPBaseFn<PetCtrl> {
  protected override onCheck() {
    this.owner.updatePetTicket();
    this.owner.updateBook();
    return true;
  }
}

class PetCtrl extends RPFnCtrl {
  override readonly follows: Follows<PetCtrl> = {
    updatePetTicket: [savedKey(CommonName.PetLottery), itemCount(eItem.PET_TICKET)],
  };
  protected readonly fn = new PetFn(this, eFnId.pet);

  /**
   * Also checks the badges for pets that belong to talents (staff members), because `RPTalentPetCtrl` isn't notified
   * when pets are unlocked.
   */
  protected override onOpen() {
    super.onOpen();
    RPTalentPetCtrl.throttle();
  }

  override init() {
    this.fn.throttle();
    this.updateFreeLottery();
  }

  updatePetTicket() {
    const { re } = PetProxy;
    if (this.fn.isUse()) this.toggle(re.hasTenTicket(), re.getRPPathLotteryTen());
  }

  /** Updates the badge of the free egg now, and again when the next free egg is available. */
  updateFreeLottery() {
    const { re } = PetProxy;
    checkAgainAt(re.getLotteryFreeTime(), 'petCtrl.updateFreeLottery');
    if (this.fn.isUse()) this.toggle(re.hasPetFreeLottery(), re.getRPPathLotteryOne());
  }

  updateBook() {
    const { re } = PetProxy;
    const isOn = re.hasAnyBookCanActive() || re.hasAnyPetCanActive();
    if (this.fn.isUse()) this.toggle(isOn, re.getRPPathLotteryBook());
  }
}

export const petCtrl = new PetCtrl();
