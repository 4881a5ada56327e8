/** Bars that show how far each attribute of a talent (staff member) is trained. They cover the talent's card. */
import type { Box } from '../../../../engine';
import { TalentTrainingBarItemUI } from '../../../../gen/ui/ui/talent/item/TalentTrainingBarItemUI';
import { TalentUtil } from '../../../../model/talent/TalentUtil';
import { trainedAttribute } from '../../../../model/talent/trainedAttributes';

const FULL = 144;

export class TalentTrainingBarItem extends TalentTrainingBarItemUI {
  /** Shows the bars in `box`, or hides them if the id is 0. To save time, they are only created when needed. */
  static showIn(box: Box, talentRefId: number) {
    box.visible = talentRefId > 0;
    if (!box.visible) return;
    const bars = (box.children[0] as TalentTrainingBarItem) ?? box.addChild(new TalentTrainingBarItem());
    bars.setData(talentRefId);
  }

  setData(talentRefId: number) {
    const labels = [this.lb0, this.lb1, this.lb2, this.lb3, this.lb4];
    const values = [this.lbValue0, this.lbValue1, this.lbValue2, this.lbValue3, this.lbValue4];
    const bars = [this.bar0, this.bar1, this.bar2, this.bar3, this.bar4];
    for (const [index, [type, value, cap]] of (TalentUtil.getTrainingData(talentRefId) ?? []).entries()) {
      labels[index].text = trainedAttribute(type)?.name ?? '';
      values[index].text = `${value}/${cap}`;
      bars[index].width = FULL * (cap ? value / cap : 0);
      bars[index].visible = value > 0;
    }
  }
}
