/** Slot for a talent (staff member) in one of the player's shops, or in a team. */
import { eEVENT_ITEM_TALENT_TYPE } from '../../../../core/defs/eEVENT_ITEM_TALENT_TYPE';
import { eUP_AND_DOWN } from '../../../../core/defs/eUP_AND_DOWN';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { ItemTalentBoxUI } from '../../../../gen/ui/ui/item/item/ItemTalentBoxUI';
import { BreatheEffectScript } from '../../../../mg/view/common/BreatheEffectScript';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { BuildingProxy } from '../../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../../model/building/BuildingUtil';
import type { Seat } from '../../../../model/building/IndustryInfoVO';
import { ItemVO } from '../../../../model/item/ItemVO';
import { type TalentRef, TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';

const PICKER = 'TalentAppointmentDialog';

export class ItemTalentBox extends ItemTalentBoxUI {
  industryRefId = 0;
  index = 0;
  private seat: Seat | undefined;

  constructor() {
    super();
    this.btnClose.visible = false;
    this.imgAdd.addComponent(BreatheEffectScript);
    this.on(NodeEvent.Tap, this, this.open);
    this.btnClose.on(NodeEvent.Tap, this, this.leave);
  }

  setData(seat: Seat, kind: eEVENT_ITEM_TALENT_TYPE = eEVENT_ITEM_TALENT_TYPE.building) {
    this.seat = seat;
    const talent = seat.refId > 0 ? TalentRefMgr.it.getTalentRefById(seat.refId) : null;
    this.show(talent);
    this.imgAdd.visible = seat.unlock && !talent;
    this.boxLock.visible = !seat.unlock;
    this.lbLock.text = seat.notUnlockString;
    // In the dialog for choosing talents, a tap on an empty slot does nothing.
    this.mouseEnabled = kind === eEVENT_ITEM_TALENT_TYPE.building || !!talent;
  }

  /** Shows the slot for a staff member of a shop. In lists of shops, these slots are too small for text. */
  setMakeMoney(seat: Seat) {
    this.setData(seat);
    this.lbName.text = this.lbLock.text = '';
    this.imgLock.top = 29;
  }

  /** Shows a staff member from the player's own team, or a plus sign if the slot is empty. */
  setMyTalentInfo(talentRefId: number) {
    this.setSuperFactory(talentRefId);
    this.imgAdd.visible = talentRefId <= 0;
  }

  setEnemyTalentInfo({ talentRefId }: { talentRefId: number }) {
    this.setSuperFactory(talentRefId);
  }

  /** Shows a staff member from another player's team. */
  setSuperFactory(talentRefId: number) {
    this.seat = undefined;
    this.show(talentRefId > 0 ? TalentRefMgr.it.getTalentRefById(talentRefId) : null);
    this.imgAdd.visible = this.boxLock.visible = false;
  }

  private show(talent: TalentRef | null | undefined) {
    this.imgFrame.skin = `ui/common/pj/wupin/djk_${talent?.order ?? 'empty'}.png`;
    this.imgHead.skin = talent ? new ItemVO(talent.talentId, 1).getItemIcon() : '';
    this.imgHead.hideOld();
    this.lbName.text = talent?.name ?? '';
  }

  showRedPoint(flag: boolean) {
    RPMgr.setIcon(flag, this);
  }

  showClose(flag: boolean) {
    this.btnClose.visible = flag && !!this.seat && this.seat.refId > 0;
  }

  private open({ target }: PointerEvent) {
    // Without `seat`, the slot belongs to a team, and the screen that shows the team handles the tap.
    if (!this.seat) return;
    if (!this.seat.unlock) return UIHelper.showTips(this.seat.notUnlockString);
    ViewMgr.it.pushFrom(target, PICKER, [this.industryRefId, this.index, this.seat]);
  }

  private leave(event: PointerEvent) {
    event.stopPropagation();
    if (!this.seat) return;
    const seat = BuildingUtil.cmdPositionVO(this.seat.index, this.seat.refId);
    BuildingProxy.re.sendIndustryTalentOpera(this.industryRefId, seat, eUP_AND_DOWN.down);
  }
}
