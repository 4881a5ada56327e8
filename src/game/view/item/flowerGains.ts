/** Effects of flowers that one player gives to another: a closer friendship, and charm for both players. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import type { Label } from '../../../engine';
import { ItemUtils } from '../../../model/item/ItemUtils';

export interface GainLabels {
  lbFriend: Label;
  lbOtherCharm: Label;
  lbOwnCharm: Label;
}

/** Reads the effects from the flower's data row: "10#1_100070_2" means 10 points of friendship and 2 of charm. */
export function flowerWorth(flowerId: number, count: number) {
  const [closer = '0', charm] = (ItemRefMgr.it.getItemRef(flowerId)?.effectValue ?? '').split('#');
  const each = ItemUtils.design2itemList(charm)[0]?.count ?? 0;
  return { closer: Number(closer) * count, charm: each * count };
}

export function showFlowerGains({ lbFriend, lbOtherCharm, lbOwnCharm }: GainLabels, flowerId: number, count: number) {
  const { closer, charm } = flowerWorth(flowerId, count);
  lbFriend.text = `+${closer}`;
  lbOtherCharm.text = lbOwnCharm.text = `+${charm}`;
}
