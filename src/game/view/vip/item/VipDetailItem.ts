/** A page of the VIP screen: what a level brings. */
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { VipDetailItemUI } from '../../../../gen/ui/ui/vip/item/VipDetailItemUI';
import { VipProxy } from '../../../../model/vip/VipProxy';

export class VipDetailItem extends VipDetailItemUI {
  /** The screen that turned to the page. */
  fromPage = '';

  setImgName(level: number) {
    this.lbLevel.text = VipProxy.re.getVipRef(Math.max(0, level))?.name ?? '';
  }

  /** Beyond the levels, the page is empty. */
  setData(level: number) {
    const row = level < 0 ? undefined : VipProxy.re.getVipRef(level);
    this.visible = !!row;
    if (row) ToolHtmlText.setHtml(this.htmlDec, row.dec);
  }
}
