/** Gives the camels something to eat, or tells where to get it. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';

const { SILK_ROAD_COIN2: STAMINA, SILK_ROAD_COIN2_ICON: FODDER, DIAMONDS } = eItem;

/** Answers whether there is any. */
export function feedCamels() {
  const hasFodder = ItemUtils.getResItemNum(FODDER) > 0;
  if (hasFodder) ViewMgr.it.pushByName('CommonUse1Dialog', [FODDER, eFnId.SilkRoad, [STAMINA, DIAMONDS]]);
  else UIHelper.showItemGetWay(new ItemVO(FODDER, 1));
  return hasFodder;
}
