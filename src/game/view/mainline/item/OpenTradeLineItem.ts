/** Label on the scale that shows how expensive the next step in the story is. It names one of five price ranges. */
import { OpenTradeLineItemUI } from '../../../../gen/ui/ui/mainline/OpenTradeLineItemUI';

export class OpenTradeLineItem extends OpenTradeLineItemUI {
  override $varName = 'OpenTradeLineItem';

  setData(label: string, isCurrent: boolean, isActive: boolean, hasLine: boolean) {
    this.imgPowerTips.visible = isCurrent;
    this.lbPowerTips.text = label;
    this.lbPowerTips.color = isCurrent ? '#ffffff' : '#946348';
    this.imgLine.visible = hasLine;
    this.imgLine.skin = `ui/mainline/map/ktsl_1${isActive ? 1 : 2}.png`;
  }
}
