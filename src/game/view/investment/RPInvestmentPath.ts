/** Where the badges of investments live. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

export class RPInvestmentPath {
  /** She can begin projects. */
  static countPath() {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.investor), 'count');
  }

  /** A product has sold, or somebody invites her. */
  static rewardBasePath() {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.investor), 'reward');
  }
}
