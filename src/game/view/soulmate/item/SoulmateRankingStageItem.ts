/**
 * Tab for an outfit contest, a stage where clothes are scored, in the dialog with the leaderboards of a soulmate's
 * contests.
 */
import { SoulmateRankingStageItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateRankingStageItemUI';

export class SoulmateRankingStageItem extends SoulmateRankingStageItemUI {
  setData(barrierName: string) {
    this.btnTab.label = barrierName;
  }

  set isSelect(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
