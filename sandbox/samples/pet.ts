/**
 * Sample data with which `npm run shot` draws the screens where players hatch pets, upgrade them, and give them to
 * talents (staff members).
 */
import { CommonProxy } from '../../src/model/common/CommonProxy';
import { ItemVO } from '../../src/model/item/ItemVO';
import { PetRefMgr } from '../../src/model/pet/config/PetRefMgr';
import { PetProxy } from '../../src/model/pet/PetProxy';
import { UserLocalStore } from '../../src/model/player/UserLocalStore';
import { TalentProxy } from '../../src/model/talent/TalentProxy';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // This screen closes by itself when all eggs have hatched, so it has no close button.
  PetLotteryResultView: { stays: true },
};

const [FIRST, SECOND] = [900001, 900031];
const [CAT, CRANE] = [610201, 610401];

const one = (itemRefId: number) => PetProxy.re.getAllPet().find((pet) => pet.itemRefId === itemRefId)!;

/** Gives a pet to each of two talents (staff members), and sets a higher level for one of the pets. */
function worn() {
  const [crane, cat] = [one(CRANE), one(CAT)];
  Object.assign(crane, { talentRefId: FIRST, level: 12, breakLevel: 7 });
  cat.talentRefId = SECOND;
  TalentProxy.re.updateTalentPet(FIRST, crane.uniqueId);
  TalentProxy.re.updateTalentPet(SECOND, cat.uniqueId);
  return crane;
}

const detail = (type: number, pet = worn()) => [
  type,
  PetRefMgr.it.getPetRefById(pet.itemRefId),
  pet,
  pet.talentRefId > 0,
];

export const PetDetailView = () => detail(1);
/** Shows a pet whose skill helps the talent who owns it. */
export const PetDetailView$skilled = () => {
  const pet = worn();
  pet.talentRefId = SECOND;
  return detail(1, pet);
};
export const PetDetailView$inject = () => detail(2);
export const PetDetailView$break = () => detail(3, one(CAT));
export const PetListView = () => [FIRST, null, true];
export const PetListView$worn = () => {
  worn();
  UserLocalStore.setPetSelect(true);
  return [FIRST, null];
};
export const SelectTalentDialog = async () => {
  worn();
  await CommonProxy.re.sendPlayerAppendInfoSave('PetSelectIsAll', 'true');
  return [one(CRANE), null];
};
export const PetBag = () => {
  worn();
  return null;
};
export const PetLotteryView = () => null;
const hatched = [610101, 610201, 610102, 610301, 610202, 610101, 610502, 610203, 610401, 610303];
export const PetLotteryResultView = () => [3, hatched.map((id) => new ItemVO(id, 1)), false];
export const PetLotteryDetailDialog = () => [hatched.map((id) => new ItemVO(id, 1)), null, null, false];
export const PetLotteryConfirmView = () => [4, 2, null, '孵化一枚灵宠蛋？'];
export const PetBookView = () => null;
export const PetPreviewView = () => [0, PetRefMgr.it.getPetRefById(610502)];
export const PetInjectSucView = () => {
  const pet = one(CAT);
  if (pet.injectionInfo) pet.injectionInfo.level = 1;
  return pet.uniqueId;
};
export const PetBreakSucView = () => {
  const pet = one(CAT);
  pet.breakLevel = 3;
  return pet.uniqueId;
};
