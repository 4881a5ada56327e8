/** Opens the gift shop of the furniture draw (家具赏), where players can get tickets if they don't have enough. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Node } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { ItemVO } from '../../../model/item/ItemVO';

export function openFurnitureGifts(activityId: string, refId: number, target: Node) {
  ViewMgr.it.pushFrom(target, 'FurnitureLotteryGiftDialog', [activityId, refId]);
}

export const tellFurnitureShortage = ({ itemName }: ItemVO) => StringUtil.format(Lang.x190, itemName);
