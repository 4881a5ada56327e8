/** Tab in the dialog with the leaderboards of a soulmate's outfit contests. Each contest has its own tab. */
import { SoulmateRankingStageItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateRankingStageItemUI';

export class SoulmateRankingStageItem extends SoulmateRankingStageItemUI {
  setData(barrierName: string) {
    this.btnTab.label = barrierName;
  }

  set isSelect(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
