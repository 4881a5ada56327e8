/**
 * Tab of a leaderboard.
 *
 * It has no badge, because nearly every leaderboard has a daily reward. After one is claimed, the next leaderboard with
 * a reward opens by itself.
 */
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
