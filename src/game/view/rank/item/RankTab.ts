/** Tab of a leaderboard, with a badge while the player can claim the leaderboard's daily reward. */
import { eRankType } from '../../../../core/defs/eRankType';
import { RPMgr } from '../../../../framework/RPMgr';
import { RankTabUI } from '../../../../gen/ui/ui/rank/item/RankTabUI';
import type { RankSortRef } from '../../../../model/rank/RankRefMgr';
import { boardPath } from '../rankCtrl';

export class RankTab extends RankTabUI {
  override $varName = 'RankTab';

  /** `isKf` is true for cross-server leaderboards. */
  setData({ refId, type, name }: RankSortRef, isKf = false) {
    this.btnTab.label = name;
    // The leaderboards of the players' shops have no reward.
    if (type === eRankType.None) RPMgr.rebind(this.btnTab, boardPath(refId, isKf), null, { right: -6, top: 0 });
  }

  set isSelect(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
