/** List entry for a talent (staff member) who can get the selected medicine. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { TalentItemUseItemUI } from '../../../../gen/ui/ui/talent/item/TalentItemUseItemUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { FightUtil } from '../../../../model/talent/FightUtil';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { trainedAttribute } from '../../../../model/talent/trainedAttributes';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { TalentItemBaseUse } from './TalentItemBaseUse';

/**
 * Fills a list row for one talent and passes taps on its button to a `TalentItemBaseUse`, which
 * keeps the medicine, talent and attribute between calls. `setData` has to find the talent before
 * a tap can do anything, because `use` returns early without one. An unknown talent id leaves the
 * row as it was.
 */
export class TalentItemUseItem extends TalentItemUseItemUI {
  override $varName = 'TalentItemUseItem';
  private readonly medicine = new TalentItemBaseUse();

  constructor() {
    super();
    this.btnUse.on(NodeEvent.Tap, this, (click: PointerEvent) => {
      // Binds the tapped node first, because `use` may show the item's details straight away when
      // the player owns none.
      BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(click.target));
      this.medicine.use(click);
    });
  }

  setData(talentRefId: number, itemRefId: number, attrType: number) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    if (!talent) return;
    const { medicine } = this;
    // Has to come before the reads of `trained` and `cap` below, which are worked out from the
    // talent and attribute stored here.
    medicine.setData(itemRefId, talentRefId, attrType);
    this.uiItem.setData(new ItemVO(talentRefId, 0));
    this.lbName.text = talent.ref.name;
    this.lbName.color = GameUtil.getOrderColor(talent.order);
    this.lbLevel.text = `LV.${talent.level}`;
    this.lbType.text = `${trainedAttribute(attrType)?.name}:`;
    this.lbValue.text = MathUtil.brief(FightUtil.getTalentFightValue(talentRefId, attrType));
    this.lbTraining.text = this.lbType.text + Lang.p749;
    this.lbTrained.text = `${medicine.trained}/`;
    this.lbCap.text = String(medicine.cap);
    // `cap` is 0 when there is no training row or no column for the attribute, and the check then
    // avoids a division by zero. With 30 trained and a cap of 120, the bar gets 0.25.
    this.bar.value = medicine.cap ? medicine.trained / medicine.cap : 0;
  }

  protected override onDestroy() {
    this.medicine.clear();
    super.onDestroy();
  }
}
