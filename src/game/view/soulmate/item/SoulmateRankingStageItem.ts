/** A stage on the honey club's board. */
import { SoulmateRankingStageItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateRankingStageItemUI';

export class SoulmateRankingStageItem extends SoulmateRankingStageItemUI {
  setData(barrierName: string) {
    this.btnTab.label = barrierName;
  }

  set isSelect(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
