/**
 * Shows the items that the player has won in an outfit duel. Leaves out the heat (score), because the result dialogs
 * show it separately.
 */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import type { List } from '../../../engine';
import type { CmdBuildingStarNewPkMatchRspMsg } from '../../../gen/proto/buildingStarNew_pb';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { listGoods } from '../item/item/listGoods';

const IN_A_ROW = 3;

export function showRewards(list: List, { reward }: CmdBuildingStarNewPkMatchRspMsg) {
  const items = ItemUtils.server2itemList(reward).filter(({ itemRefId }) => itemRefId !== eItem.AUDITION_HEAT);
  GameUtil.setListItemMiddle(list, items.length, IN_A_ROW);
  listGoods(list, items);
  return items;
}
