/** One of the two markets, as a tab. */
import { StallRankTabUI } from '../../../../gen/ui/ui/stall/item/StallRankTabUI';

export class StallRankTab extends StallRankTabUI {
  setData(label: string) {
    this.btnTab.label = label;
  }

  select(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
