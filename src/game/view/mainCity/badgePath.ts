/** Path that identifies the badge (red dot) on a feature's icon, such as "RP_10.RP_20". */
import { eFnId } from '../../../core/defs/eFnId';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/**
 * Returns the path that identifies the badge on a feature's icon, such as "RP_10.RP_20". The badges of
 * `limitTimeConsume1` to `limitTimeConsume4` are also shown on the icon of `limitTimeConsume`.
 */
export function badgePath(fnId: number) {
  const isLimitRank = fnId >= eFnId.limitTimeConsume1 && fnId <= eFnId.limitTimeConsume4;
  const { fnId: segment, p2, prePath } = RPPathMgr;
  return isLimitRank ? p2(segment(eFnId.limitTimeConsume), segment(fnId)) : prePath(fnId);
}
