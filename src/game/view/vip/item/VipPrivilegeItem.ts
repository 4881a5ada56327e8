/** List entry for one benefit of a VIP level. Its height depends on the length of the text. */
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { VipPrivilegeItemUI } from '../../../../gen/ui/ui/vip/item/VipPrivilegeItemUI';

/** Height of the entry without its text, in layout pixels. */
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
