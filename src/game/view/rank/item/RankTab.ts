/** A board's tab, with the badge of its reward. */
import { eFnId } from '../../../../core/defs/eFnId';
import { eRankType } from '../../../../core/defs/eRankType';
import { RPMgr } from '../../../../framework/RPMgr';
import { RankTabUI } from '../../../../gen/ui/ui/rank/item/RankTabUI';
import type { RankSortRef } from '../../../../model/rank/RankRefMgr';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';

export class RankTab extends RankTabUI {
  override $varName = 'RankTab';

  setData({ refId, name, type }: RankSortRef, isKf = false) {
    this.btnTab.label = name;
    RPMgr.release(this);
    // Other screens' boards owe no reward.
    if (type === eRankType.None) RPMgr.setNode(this, RPPathMgr.p3(RPPathMgr.prePath(eFnId.rank), isKf ? 1 : 0, refId));
  }

  set isSelect(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
