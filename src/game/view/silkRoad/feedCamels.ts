/** Lets the player feed the caravan's camels on the silk road, which restores their stamina. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';

const { SILK_ROAD_COIN2: STAMINA, SILK_ROAD_COIN2_ICON: FODDER, DIAMONDS } = eItem;

/**
 * Opens the dialog for feeding, or shows where to get fodder if the player has none. Returns true if there is fodder.
 */
export function feedCamels() {
  const hasFodder = ItemUtils.getResItemNum(FODDER) > 0;
  if (hasFodder) ViewMgr.it.pushByName('CommonUse1Dialog', [FODDER, eFnId.SilkRoad, [STAMINA, DIAMONDS]]);
  else UIHelper.showItemGetWay(new ItemVO(FODDER, 1));
  return hasFodder;
}
