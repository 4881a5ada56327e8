/** List entry for a bond (羁绊), a bonus for having certain talents (staff members): shows the bonus and the talents. */
import { ColorConsts, TalentNameOrderColor } from '../../../../core/defs/Colors';
import { eGetWay } from '../../../../core/defs/eGetWay';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { PointerEvent } from '../../../../engine';
import { TalentGooutItemUI } from '../../../../gen/ui/ui/talent/item/TalentGooutItemUI';
import { ActivityProxy } from '../../../../model/activity/ActivityProxy';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { PrivilegeRefMgr } from '../../../../model/privilege/PrivilegeRefMgr';
import { FettersSkillRefMgr } from '../../../../model/talent/config/FettersSkillRefMgr';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { TalentHeadItem } from './TalentHeadItem';

/** Type of the privileges that increase the effect of bonds. */
const BONDS = 15;
/** Id of the monthly card that increases the effect of bonds. */
const MONTH_CARD = 4;
/** Index of the card that is selected when the player opens the screen for privilege cards from here. */
const PRIVILEGE_PAGE = 3;

export class TalentGooutItem extends TalentGooutItemUI {
  override $varName = 'TalentGooutItem';

  setData(fetterId: number) {
    const row = FettersSkillRefMgr.it.getFettersSkillRefById(fetterId);
    if (!row) return;
    const { lbName, lbState, htmlDesc, listTalent } = this;
    lbName.text = row.name;
    htmlDesc.html = row.desc;
    listTalent.destroyChildren();
    for (const talentRefId of row.condition) listTalent.addChild(new TalentHeadItem()).setData(talentRefId);
    const isActive = row.condition.every((id) => TalentProxy.re.getTalentInfoVO(id));
    lbState.text = isActive ? Lang.Lang.j23 : Lang.Lang.j24;
    lbState.color = isActive ? TalentNameOrderColor[1] : ColorConsts.RED2;
    this.showPrivilege(fetterId);
  }

  private showPrivilege(fetterId: number) {
    const effect = PrivilegeRefMgr.it.getTypeEffect(BONDS, fetterId);
    const { boxPrivilege, lbPrivilege, lbPrivilegeState } = this;
    boxPrivilege.visible = !!effect;
    if (!effect) return;
    const isActive = ActivityProxy.re.isMonthCardEnable(MONTH_CARD);
    lbPrivilege.text = StringUtil.format(Lang.x245, effect.addEffect / 100);
    lbPrivilegeState.text = `(${isActive ? Lang.p286 : Lang.p287})`;
    lbPrivilegeState.color = isActive ? ColorConsts.GREEN1 : ColorConsts.RED;
    lbPrivilegeState.underline = !isActive;
    lbPrivilegeState.clickHandler = (event: PointerEvent) => {
      if (!isActive) GetWayMgr.it.pushMediatorOfId(eGetWay.Privilege, PRIVILEGE_PAGE, event);
    };
  }
}
