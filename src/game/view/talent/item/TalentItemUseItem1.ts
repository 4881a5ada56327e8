/** List entry for a medicine that the player can give to the selected talent (staff member). */
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { eITEM_SHOW_COUNT_TYPE } from '../../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { TalentItemUseItem1UI } from '../../../../gen/ui/ui/talent/item/TalentItemUseItem1UI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { trainedAttribute } from '../../../../model/talent/trainedAttributes';
import { doseOf } from '../../../../model/talent/trainingMedicines';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { TalentItemBaseUse } from './TalentItemBaseUse';

/**
 * Fills a list row for one medicine and shows either the button to use it or the button to get it,
 * depending on whether the player owns any. Both buttons lead to the same handler, which hands the
 * tap to a `TalentItemBaseUse` set up by `setData`. That object checks ownership and remaining
 * room again at the time of the tap, so the visible button doesn't decide what happens.
 */
export class TalentItemUseItem1 extends TalentItemUseItem1UI {
  override $varName = 'TalentItemUseItem1';
  private readonly medicine = new TalentItemBaseUse();

  constructor() {
    super();
    for (const button of [this.btnUse, this.btnGet]) button.on(NodeEvent.Tap, this, this.onTap);
  }

  setData(talentRefId: number, itemRefId: number, attrType: number) {
    const row = ItemRefMgr.it.getItemRef(itemRefId);
    if (!row) return;
    const { medicine, uiItem, lbName, lbDesc, btnUse, btnGet } = this;
    medicine.setData(itemRefId, talentRefId, attrType);
    uiItem.setData(new ItemVO(itemRefId, 0));
    uiItem.showCountType = eITEM_SHOW_COUNT_TYPE.bagNum;
    lbName.text = row.name;
    lbName.color = GameUtil.getOrderColor(row.order);
    // The description takes attribute and amount from the medicine's own row, while `medicine`
    // measures progress by the `attrType` passed in. The new name `trains` keeps the two apart.
    const { attrType: trains, amount } = doseOf(row);
    lbDesc.text = StringUtil.format(Lang.p750, amount, trainedAttribute(trains)?.name ?? '');
    // Both buttons depend on this one value, so exactly one of them is visible. With 0 owned, it
    // is `btnGet`.
    const isOwned = ItemUtils.getResItemNum(itemRefId) > 0;
    btnUse.visible = isOwned;
    btnGet.visible = !isOwned;
    // The icon needs both an owned medicine and a trained value below the cap. `isUse` reads the
    // data stored by `medicine.setData`, so that call has to come first.
    RPMgr.setIcon(isOwned && medicine.isUse, btnUse);
  }

  private onTap(click: PointerEvent) {
    BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(click.target));
    this.medicine.use(click);
  }

  protected override onDestroy() {
    // Drops the talent, after which `use` returns without doing anything.
    this.medicine.clear();
    super.onDestroy();
  }
}
