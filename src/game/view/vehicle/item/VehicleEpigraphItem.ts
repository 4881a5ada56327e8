/**
 * List entry for a part of a vehicle: its inscription (铭刻), which raises the vehicle's attributes, and the price of the
 * next upgrade.
 */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { VehicleEpigraphItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleEpigraphItemUI';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { FightAttributionVO } from '../../../../model/talent/FightAttributionVO';
import { FightUtil } from '../../../../model/talent/FightUtil';
import { VehicleInscriptionLevelRefMgr } from '../../../../model/vehicle/config/VehicleInscriptionLevelRefMgr';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';

/**
 * Looks up the config row of an inscription level, and shows its grade, its attributes and those
 * of the level after it. The row's `nextId` decides the rest: without one, a fixed text replaces
 * the next attributes, and the price and the upgrade button are hidden. `write` makes the text for
 * both levels, so they read alike.
 */
const [AFFORDABLE, SHORT] = ['#bff0a8', '#ffb3a8'];

export class VehicleEpigraphItem extends VehicleEpigraphItemUI {
  override $varName = 'VehicleEpigraphItem';

  setData({ partId, refId }: { partId: number; refId: number }) {
    const { it } = VehicleInscriptionLevelRefMgr;
    const row = it.getVehicleInscriptionLevelRefById(refId);
    // For an unknown id the entry stays as it was, with the contents of an earlier call.
    if (!row) return;
    // Only the first item of the cost is shown. At the last level the empty array leaves `cost`
    // undefined.
    const [cost] = row.nextId ? ItemUtils.design2itemList(row.cost) : [];
    this.imgOrder.skin = VehicleUtil.getEpigraphOrderBg(row.order);
    this.imgPart.skin = VehicleUtil.getEpigraphTypeIcon(partId);
    this.lbPart.text = VehicleUtil.getEpigraphTypeName(partId);
    this.lbGrade.text = row.name;
    // The name's colour is looked up one step above the order that the background uses: order 2
    // takes background 2 and colour 3.
    this.lbGrade.color = GameUtil.getEchoOrderColor(row.order + 1);
    this.lbNow.text = write(it.getVehicleInsLevelAttr(refId));
    this.lbNext.text = row.nextId ? `→ ${write(it.getVehicleInsLevelAttr(row.nextId))}` : Lang.p804;
    this.btnUp.visible = this.boxCost.visible = !!cost;
    if (!cost) return;
    this.imgCost.skin = cost.getItemIcon();
    this.lbCost.text = String(cost.count);
    // Owning exactly the price is enough: for a price of 20, 20 items give the first colour and 19
    // the second.
    this.lbCost.color = ItemProxy.re.getCount(cost.itemRefId) >= cost.count ? AFFORDABLE : SHORT;
  }
}

const write = (set: FightAttributionVO) =>
  set
    .getNotEmptyAttributions()
    .filter(({ isFilter }) => !isFilter)
    .map(({ attrRefId, attrNum, minRefId }) => {
      const lower = minRefId ? `${set.getFightAttrValue(minRefId)}-` : '';
      return `${FightUtil.type2ChineseName(attrRefId)}${lower}${attrNum}`;
    })
    .join(' ');
