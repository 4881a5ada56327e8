/** Where the badge of a function's icon lives. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/** The limited-time ranks hang below a function of their own. */
export function badgePath(fnId: number) {
  const isLimitRank = fnId >= eFnId.limitTimeConsume1 && fnId <= eFnId.limitTimeConsume4;
  const { fnId: segment, p2, prePath } = RPPathMgr;
  return isLimitRank ? p2(segment(eFnId.limitTimeConsume), segment(fnId)) : prePath(fnId);
}
