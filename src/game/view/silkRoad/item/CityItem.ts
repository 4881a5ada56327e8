/** City on the map of the silk road. It shows that the caravan is there, or how much stamina the trip to it costs. */
import { NodeEvent, type PointerEvent, Tween } from '../../../../engine';
import { CityItemUI } from '../../../../gen/ui/ui/silkRoad/item/CityItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { SilkRoadProxy } from '../../../../model/silkRoad/SilkRoadProxy';
import { type SilkRoadCityRef, SilkRoadRefMgr } from '../../../../model/silkRoad/SilkRoadRefMgr';
import { SilkRoadUtil } from '../../../../model/silkRoad/SilkRoadUtil';

/**
 * Draws a city from the caravan's position, its free space and the cost of the trip, all read anew
 * in each `setData`. The bobbing of the mark repeats without end, so it is cleared before each
 * redraw and on destruction.
 */
const BOB = { from: 160, to: 150, ms: 500 };

export class CityItem extends CityItemUI {
  override $varName = 'CityItem';
  private cityId = 0;

  constructor() {
    super();
    this.btnPrice.on(NodeEvent.Tap, this, this.showPrices);
  }

  private showPrices(event: PointerEvent) {
    // Keeps the tap from reaching the cell, where the map would treat it as a choice of this city.
    event.stopPropagation();
    ViewMgr.it.pushFrom(event.target, 'PriceDialog', [this.cityId]);
  }

  setData({ cityId, name }: SilkRoadCityRef) {
    this.cityId = cityId;
    const { re } = SilkRoadProxy;
    const isHere = cityId === re.getCurCity();
    this.lbName.text = name;
    this.boxCurrent.visible = isHere;
    this.imgHint.visible = re.getItemCount() < SilkRoadUtil.getTotal();
    const cost = SilkRoadRefMgr.it.getMoveCost(re.getCurCity(), cityId);
    // Another city without a travel cost shows neither box.
    this.boxOther.visible = !isHere && !!cost;
    if (cost) {
      this.imgCost.skin = cost.getItemIcon();
      this.lbCost.text = String(cost.count);
    }
    this.bob(isHere);
  }

  private bob(isHere: boolean) {
    Tween.clearAll(this.imgMark);
    // Resets the height, because the previous animation may have stopped anywhere between 160 and
    // 150.
    this.imgMark.y = BOB.from;
    if (isHere) Tween.to(this.imgMark, { y: BOB.to }, BOB.ms, { repeat: true, yoyo: true });
  }

  protected override onDestroy() {
    Tween.clearAll(this.imgMark);
    super.onDestroy();
  }
}
