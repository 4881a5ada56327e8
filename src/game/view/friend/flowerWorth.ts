/** What a flower brings: how much closer the two are, and how much charm each gets. Its row has it as "10#1_100070_2". */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';

export function flowerWorth(flowerRefId: number, count: number) {
  const [closer = '0', charm = ''] = (ItemRefMgr.it.getItemRef(flowerRefId)?.effectValue ?? '').split('#');
  return { closer: Number(closer) * count, charm: Number(charm.split('_')[2] ?? 0) * count };
}
