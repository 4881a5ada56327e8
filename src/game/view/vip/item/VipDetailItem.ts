/** Page of the VIP screen that lists the benefits of one level. */
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { VipDetailItemUI } from '../../../../gen/ui/ui/vip/item/VipDetailItemUI';
import { VipProxy } from '../../../../model/vip/VipProxy';

export class VipDetailItem extends VipDetailItemUI {
  /** Name of the screen that contains this page. */
  fromPage = '';

  setImgName(level: number) {
    this.lbLevel.text = VipProxy.re.getVipRef(Math.max(0, level))?.name ?? '';
  }

  /** Shows the benefits of a level. Hides the page if the level doesn't exist. */
  setData(level: number) {
    const row = level < 0 ? undefined : VipProxy.re.getVipRef(level);
    this.visible = !!row;
    if (row) ToolHtmlText.setHtml(this.htmlDec, row.dec);
  }
}
