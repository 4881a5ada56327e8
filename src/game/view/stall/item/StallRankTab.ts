/** Tab on the leaderboards of income from stalls (摆摊), for the player's own server or the cross-server market. */
import { StallRankTabUI } from '../../../../gen/ui/ui/stall/item/StallRankTabUI';

export class StallRankTab extends StallRankTabUI {
  setData(label: string) {
    this.btnTab.label = label;
  }

  select(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
