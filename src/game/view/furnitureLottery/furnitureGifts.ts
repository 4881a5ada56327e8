/** The way to a pool's gift shop, and what is said to whom its tickets run short. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Node } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { ItemVO } from '../../../model/item/ItemVO';

export function openFurnitureGifts(activityId: string, refId: number, target: Node) {
  ViewMgr.it.pushFrom(target, 'FurnitureLotteryGiftDialog', [activityId, refId]);
}

export const tellFurnitureShortage = ({ itemName }: ItemVO) => StringUtil.format(Lang.x190, itemName);
