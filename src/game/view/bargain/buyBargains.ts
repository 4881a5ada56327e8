/** Opens a dialog that offers more bargaining attempts. They cost a ticket or diamonds. */
import { eItem } from '../../../core/defs/eItem';
import type { PointerEvent } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';

export function buyBargains(event: PointerEvent) {
  event.stopPropagation();
  UIHelper.commonBuySelectAdDialog(eItem.BargainNum, eItem.CUOSHANGMENGPIAO, event);
}
