/** A stage on the honey club's board. */
import { SoulmateRankingStageItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateRankingStageItemUI';

export class SoulmateRankingStageItem extends SoulmateRankingStageItemUI {
  setData(barrierName: string) {
    this.lbName.text = barrierName;
  }

  set isSelect(isSelected: boolean) {
    this.imgSelected.visible = isSelected;
    this.imgNormal.visible = !isSelected;
  }
}
