/** What flowers bring: both friends are closer, and both have more charm. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import type { Label } from '../../../engine';
import { ItemUtils } from '../../../model/item/ItemUtils';

export interface GainLabels {
  lbFriend: Label;
  lbOtherCharm: Label;
  lbOwnCharm: Label;
}

export function showGains({ lbFriend, lbOtherCharm, lbOwnCharm }: GainLabels, flowerId: number, count: number) {
  const [closer = '0', charm] = (ItemRefMgr.it.getItemRef(flowerId)?.effectValue ?? '').split('#');
  const each = ItemUtils.design2itemList(charm)[0]?.count ?? 0;
  lbFriend.text = `+${Number(closer) * count}`;
  lbOtherCharm.text = lbOwnCharm.text = `+${each * count}`;
}
