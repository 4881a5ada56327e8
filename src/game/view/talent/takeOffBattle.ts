/** Adds talents (staff members) to the battle team and removes them. A removed talent can be reset at the same time. */
import { eRetouchType } from '../../../core/defs/eRetouchType';
import { Lang } from '../../../core/text/Lang';
import type { PointerEvent } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { PetProxy } from '../../../model/pet/PetProxy';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';

/**
 * Sends changes of the battle team to the server and closes the details dialog after them where
 * needed. Adding a talent takes a single request. Removing one goes one of two ways, depending on
 * what a reset would return: with nothing to return the talent leaves directly, otherwise a dialog
 * lets the player choose whether to reset them too.
 */
const DETAILS = 'TalentBattleInfoDialog';
const RESET = 'TalentRebuildDialog';

export function putOnBattle(talentRefId: number) {
  if (TalentUtil.isUpBattle()) return UIHelper.showTips(Lang.y124);
  TalentProxy.re.sendTalentOnBattle(talentRefId, true);
  ViewMgr.it.popByName(DETAILS);
}

/** Removes a talent from the battle team. The last talent can't leave: in that case, `lastTip` is shown. */
export function takeOffBattle(talent: TalentInfoVO, { target }: PointerEvent, lastTip: string) {
  if (TalentProxy.re.getTalentNum() <= 1) return UIHelper.showTips(lastTip);
  const { talentRefId, carUniqueId, petUniqueId } = talent;
  const takeOff = () => TalentProxy.re.sendTalentOnBattle(talentRefId, false);
  const spent = TalentUtil.getRebuildReward(talentRefId);
  if (!spent.length) {
    // Vehicle and pet are released only after the talent has left the team, and only if their ids
    // are set. The ids were read before the request, so later changes to `talent` don't affect
    // them.
    takeOff().then(() =>
      Promise.all([
        carUniqueId && VehicleProxy.re.requestVehiclePutOnOrTakeOff(talentRefId, carUniqueId, false),
        petUniqueId && PetProxy.re.requestPetPutOnOrTakeOff(talentRefId, petUniqueId, false),
      ]),
    );
    return;
  }
  const takeOffAndReset = async () => {
    await takeOff();
    // Asked again, because the list may have become empty since the dialog was opened. In that
    // case no reset is sent.
    if (TalentUtil.getRebuildReward(talentRefId).length) await TalentProxy.re.sendTalentReset(talentRefId);
    ViewMgr.it.popByName(DETAILS);
  };
  const onlyTakeOff = async () => {
    await takeOff();
    ViewMgr.it.popByName(DETAILS);
  };
  // The dialog gets functions, so nothing is sent to the server until it calls one of them.
  ViewMgr.it.pushFrom(target, RESET, [
    eRetouchType.talent,
    spent,
    () => takeOffAndReset(),
    null,
    () => onlyTakeOff(),
    Lang.x20,
    Lang.p757,
    Lang.x21,
  ]);
}
