/** Badges shown if a talent (staff member) in the battle team can get a stronger pet or improve their own. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eRpSkinType } from '../../../framework/RPFactory';
import type { CmdPetInfoVO } from '../../../gen/proto/pet_pb';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { PetLevelRefMgr } from '../../../model/pet/config/PetLevelRefMgr';
import { PetSoulRefMgr } from '../../../model/pet/config/PetSoulRefMgr';
import { PetStarRefMgr } from '../../../model/pet/config/PetStarRefMgr';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { type Follows, itemCount, itemKind } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdItemType } from '../../../runtime/net/protocol/enums';

/**
 * Shared by the checks for upgrading, injecting and breaking. BattleFn passes no options and so
 * keeps the default look.
 */
const UP = { skinType: eRpSkinType.upType };

/** Base class of the badge checks for talents' pets. Talents (staff members) outside the battle team get no badge. */
abstract class WornFn extends RPBaseFn<RPTalentPet> {
  constructor(owner: RPTalentPet) {
    super(owner, eFnId.pet);
  }

  /**
   * Calls check for every talent, with undefined for those off the battle team or without a pet.
   * Skipping them would leave an old badge lit after a talent leaves the team or gives up their
   * pet.
   */
  protected eachOwner(check: (path: string, pet: CmdPetInfoVO | undefined) => void) {
    for (const { talentRefId, onBattle, petUniqueId } of TalentProxy.re.talentInfoVOs) {
      const pet = onBattle && petUniqueId ? PetProxy.re.getPetInfoByUniqueId(petUniqueId) : undefined;
      check(RPTalentPath.talentOnBattlePetPath(talentRefId), pet);
    }
  }
}

/**
 * Sets the badge in two places: on the talents who wear the pets, and on the same pets' entries in
 * the bag.
 */
class UpgradeFn extends WornFn {
  protected override onCheck() {
    const ready = new Set<CmdPetInfoVO>();
    this.eachOwner((path, pet) => {
      const cost = pet && PetUtil.getUpgradeCost(pet.itemRefId, pet.level);
      // A pet at its highest level never gets the badge, whatever the player can pay: level 10 of
      // 10 fails, level 9 of 10 passes.
      const hasRoom = !!pet && pet.level < PetLevelRefMgr.it.getPetMaxLevel(pet.itemRefId);
      const isReady = hasRoom && !!cost && ItemUtils.isCostEnough([cost]);
      if (isReady) ready.add(pet);
      // Two paths get the same state, so both have to be switched together.
      for (const part of ['Upgrade', 'Upgrade1']) this.toggle(isReady, RPPathMgr.p2(path, part), UP);
    });
    // Needs the complete set, so it runs after eachOwner. All pets are visited, not just the ready
    // ones, so that a pet no longer worn loses its badge. The Set compares objects by identity, so
    // PetProxy has to hand out the same object for a pet from both of its lookups.
    for (const pet of PetProxy.re.getAllPet())
      this.toggle(ready.has(pet), RPPathMgr.p2(PetProxy.re.getRPPathLotteryBagItem(pet.uniqueId), 'Upgrade'), UP);
    return true;
  }
}

class InjectFn extends WornFn {
  protected override onCheck() {
    this.eachOwner((path, pet) => this.toggle(!!pet && canInject(pet), RPPathMgr.p2(path, 'Inject'), UP));
    return true;
  }
}

/**
 * Tells whether a step of injection is affordable now. Until the attributes of the current level
 * are full, the price is row.cost. Once they are full, the next step is a rise in level, which
 * costs row.costNext, requires a sufficient pet level and is impossible at the highest injection
 * level.
 */
function canInject(pet: CmdPetInfoVO) {
  const { re } = PetProxy;
  // A pet without injection data counts as level 0.
  const row = PetSoulRefMgr.it.getPetSoulRef(pet.itemRefId, pet.injectionInfo?.level ?? 0);
  if (!row) return false;
  if (!re.isInjectNeedAttrFull(pet)) return ItemUtils.isCostEnough(row.cost);
  return !re.isInjectLevelMax(pet) && re.isInjectUpNeedUpgradeLevelEnough(pet) && ItemUtils.isCostEnough(row.costNext);
}

class BreakFn extends WornFn {
  protected override onCheck() {
    this.eachOwner((path, pet) => {
      const row = pet && PetStarRefMgr.it.getPetStarRef(pet.itemRefId, pet.breakLevel);
      // A missing row or price means no badge, as there is nothing to pay for. The test also keeps
      // isCostEnough from being called without a price.
      const isReady = !!pet && !!row?.cost && !PetProxy.re.isBreakLevelMax(pet) && ItemUtils.isCostEnough(row.cost);
      this.toggle(isReady, RPPathMgr.p2(path, 'Break'), UP);
    });
    return true;
  }
}

/** Shows a badge for a talent (staff member) who could get a stronger pet than they have, or their first pet. */
class BattleFn extends WornFn {
  /**
   * Doesn't use eachOwner, because it needs the talent's own pet for the comparison and handles
   * the battle team in the toggle itself.
   */
  protected override onCheck() {
    const free = PetProxy.re.getUnclaimedPetList();
    // The -1 stands for no pet, both here and for the talent's own power. With no free pet and
    // none worn, -1 > -1 is false and no badge shows. A free pet of power 0 still beats having
    // none. It also keeps Math.max from returning -Infinity for an empty list.
    const best = Math.max(-1, ...free.map((pet) => PetUtil.getPetPower(pet.itemRefId, pet)));
    for (const { talentRefId, onBattle, petUniqueId } of TalentProxy.re.talentInfoVOs) {
      const own = petUniqueId ? PetProxy.re.getPetInfoByUniqueId(petUniqueId) : undefined;
      const power = own ? PetUtil.getPetPower(own.itemRefId, own) : -1;
      const path = RPTalentPath.talentOnBattlePetPath(talentRefId);
      // The free pet must be strictly stronger: a best of 500 lights the badge for a talent with
      // 300, but not for one with 500.
      this.toggle(onBattle && best > power, RPPathMgr.p2(path, RPPathMgr.None));
    }
    return true;
  }
}

/**
 * Connects news to the four checks. follows lists what can change the outcome of a check, under
 * the name of the method that reruns it, so a renamed method needs its key renamed too.
 */
class RPTalentPet extends RPBaseCtrl {
  /**
   * PetLevelUp appears in three lists, since a pet's level enters into the upgrade price, the
   * injection requirement and the power compared by BattleFn. A check that starts to read new data
   * needs the matching news added here, or its badge goes stale.
   */
  override readonly follows: Follows<RPTalentPet> = {
    throttle: ['TalentOnBattle', 'PetPutOnOrTakeOff'],
    throttleInject: ['PetInject', 'PetLevelUp', itemCount(eItem.PetInjectCost)],
    throttleBreak: ['PetBreak', 'PetCreateBc', 'PetSale', 'PetReset', itemKind(CmdItemType.pet)],
    throttleUpgrade: ['PetLevelUp', itemCount(eItem.PetExp)],
    throttleBattle: [
      'PetLevelUp',
      'PetInject',
      'PetCreateBc',
      'PetSale',
      'PetReset',
      'PetBreak',
      itemKind(CmdItemType.pet),
    ],
  };
  private readonly upgrade = new UpgradeFn(this);
  private readonly inject = new InjectFn(this);
  private readonly breakThrough = new BreakFn(this);
  private readonly battle = new BattleFn(this);

  override init() {
    this.throttle();
  }

  /**
   * Reruns all four checks, because a change of the battle team or of a worn pet affects who is
   * looked at in each of them.
   */
  throttle() {
    for (const fn of [this.upgrade, this.inject, this.breakThrough, this.battle]) fn.throttle();
  }

  throttleUpgrade() {
    this.upgrade.throttle();
  }

  throttleInject() {
    this.inject.throttle();
  }

  throttleBreak() {
    this.breakThrough.throttle();
  }

  throttleBattle() {
    this.battle.throttle();
  }
}

/**
 * Created at the end of the module, as its fields instantiate the classes above, and a class can't
 * be used before its declaration has run.
 */
export const RPTalentPetCtrl = new RPTalentPet();
