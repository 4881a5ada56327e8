/** One privilege, as high as its text. */
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { VipPrivilegeItemUI } from '../../../../gen/ui/ui/vip/item/VipPrivilegeItemUI';

const AROUND = 18;

export class VipPrivilegeItem extends VipPrivilegeItemUI {
  setData(text: string, isNew: boolean) {
    ToolHtmlText.setHtml(this.htmlLine, text);
    this.imgNew.visible = isNew;
    this.imgDot.visible = !isNew;
    this.imgBg.skin = isNew ? 'ui/vip/vip_tq_03.png' : 'ui/vip/vip_tq_04.png';
    this.height = this.htmlLine.height + AROUND;
  }
}
