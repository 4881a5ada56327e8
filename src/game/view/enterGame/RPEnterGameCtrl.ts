/** Badges (red dots) of the welcome gifts for new players: one for each gift that can be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { EnterGameProxy } from '../../../model/enterGame/EnterGameProxy';
import { EnterGameRewardsRefMgr } from '../../../model/enterGame/EnterGameRewardsRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class EnterGameFn extends RPBaseFn {
  protected override onCheck() {
    // Every row is visited, not just the claimable ones, because a gift that has been claimed must
    // have its badge switched off. Each badge has its own path, made of the path of the feature
    // and the refId of the gift.
    for (const row of EnterGameRewardsRefMgr.it.getRefs())
      this.toggle(EnterGameProxy.re.canClaim(row), RPPathMgr.p2(this.prePath(), row.refId));
    return true;
  }
}

class EnterGameCtrl extends RPFnCtrl {
  /**
   * Messages that the badges follow. The dialog redraws at EnterGameRewardGet too.
   */
  override readonly follows: Follows<EnterGameCtrl> = {
    throttle: ['SendWanChongReward', 'PlayerBc', 'EnterGameRewardGet'],
  };
  protected readonly fn = new EnterGameFn(this, eFnId.EenterGame);
}

export const RPEnterGameCtrl = new EnterGameCtrl();
