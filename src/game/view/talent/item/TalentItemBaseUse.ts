/**
 * Gives a medicine to a talent (staff member), or says why this isn't possible. All lists of medicines use this class.
 */
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { meansToPay } from '../../../../core/util/meansToPay';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { PointerEvent } from '../../../../engine';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { TalentTrainingRefMgr } from '../../../../model/talent/config/TalentTrainingRefMgr';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { trainedAttribute } from '../../../../model/talent/trainedAttributes';
import { doseOf } from '../../../../model/talent/trainingMedicines';

/**
 * When the player follows a link to a source of medicines, the notification `CLOSE_TARGET` is sent with this name, and
 * the talent's screens close.
 */
const PAGE = 'TalentTrainingUseItemDialog';

export class TalentItemBaseUse {
  private itemRefId = 0;
  private attrType = 0;
  private talent: TalentInfoVO | null | undefined;

  setData(itemRefId: number, talentRefId: number, attrType: number) {
    this.itemRefId = itemRefId;
    this.attrType = attrType;
    this.talent = TalentProxy.re.getTalentInfoVO(talentRefId);
  }

  clear() {
    this.talent = null;
  }

  /** How much the talent has already gained from medicines for this attribute. */
  get trained() {
    return this.talent?.getValueOfAttr(this.attrType) ?? 0;
  }

  /** Maximum that medicines can add to this attribute. It grows with the talent's level. */
  get cap() {
    const caps = this.talent?.getTrainingRef();
    const column = trainedAttribute(this.attrType)?.cap;
    return (column && caps?.[column]) ?? 0;
  }

  get isUse() {
    return this.trained < this.cap;
  }

  use(click: PointerEvent) {
    const { talent, itemRefId } = this;
    const row = ItemRefMgr.it.getItemRef(itemRefId);
    if (!talent || !row) return;
    if (row.funcOpenId && !OpenMgr.checkTipsOpen(row.funcOpenId, click)) return;
    const owned = ItemUtils.getResItemNum(itemRefId);
    const medicine = new ItemVO(itemRefId, owned);
    const room = this.cap - this.trained;
    if (!owned) ItemUtils.showCustomItemDetailFrom(medicine, PAGE, click);
    else if (room <= 0) UIHelper.showTips(this.capText(talent));
    else if (owned > 1) ViewMgr.it.pushByName('ItemTrainingUseDialog', [medicine, talent.talentRefId, room]);
    // When a medicine is used up, the list can show another one in its place. `meansToPay` keeps a double tap from
    // using that one, too.
    else if (room >= doseOf(row).amount && meansToPay(itemRefId))
      ItemProxy.re.sendItemUse(itemRefId, 1, `{id:${talent.talentRefId}}`);
  }

  private capText({ level, ref }: TalentInfoVO) {
    const next = TalentTrainingRefMgr.it.getNextTrainingRef(level, ref.qualification);
    return next ? StringUtil.format(Lang.p787, next.level) : Lang.p788;
  }
}
