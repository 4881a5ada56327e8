/**
 * Fills the dialog that tells whether the player, or a talent (staff member) whom they sent, has helped somebody. Used
 * by the council hall and the silk road.
 */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import type { LeafEventResultDialogUI } from '../../../gen/ui/ui/leafEvent/LeafEventResultDialogUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { listGoods } from '../item/item/listGoods';

export function showErrand(
  view: LeafEventResultDialogUI,
  text: string,
  success: boolean,
  reward: readonly CmdItemVO[],
) {
  view.lbResult.text = text;
  const rewards = ItemUtils.server2itemList(reward);
  // Manager experience isn't an item that players own, so it isn't shown.
  const experience = rewards.findIndex(({ itemRefId }) => itemRefId === eItem.MANAGER_EXP);
  if (experience >= 0) rewards.splice(experience, 1);
  listGoods(view.listReward, rewards);
  GameUtil.setListItemMiddle(view.listReward, rewards.length);
  const { x, y } = view.imgStamp;
  if (success) EffectHelper.showSuccessStampEffect({ x, y }, view);
  else EffectHelper.showFailStampEffect({ x, y }, view);
  return rewards;
}
