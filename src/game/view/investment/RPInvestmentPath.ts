/** Keys in the tree of badges (red dots) for product development (研制坊), where players make and sell products. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

export class RPInvestmentPath {
  /** Badge shown while the player can begin another project. */
  static countPath() {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.investor), 'count');
  }

  /**
   * Badge shown while the player can claim the reward for a sold product, or accept an invitation to sell one together.
   */
  static rewardBasePath() {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.investor), 'reward');
  }
}
