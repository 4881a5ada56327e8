/** A board's tab. Nearly each of them owes a reward: a visit leads on to the next, so that a dot on every tab would tell nothing. */
import { RankTabUI } from '../../../../gen/ui/ui/rank/item/RankTabUI';
import type { RankSortRef } from '../../../../model/rank/RankRefMgr';

export class RankTab extends RankTabUI {
  override $varName = 'RankTab';

  setData({ name }: RankSortRef) {
    this.btnTab.label = name;
  }

  set isSelect(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
