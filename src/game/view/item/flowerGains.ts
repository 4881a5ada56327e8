/** What flowers bring: both friends are closer, and both have more charm. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import type { Label } from '../../../engine';
import { ItemUtils } from '../../../model/item/ItemUtils';

export interface GainLabels {
  lbFriend: Label;
  lbOtherCharm: Label;
  lbOwnCharm: Label;
}

/** A flower's row has it as "10#1_100070_2": the friendship, and the charm of each. */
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
