/** Overview that shows how far all attributes of a talent (staff member) are trained. */
import { TalentTrainingItem1UI } from '../../../../gen/ui/ui/talent/item/TalentTrainingItem1UI';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { TalentUtil } from '../../../../model/talent/TalentUtil';
import { trainedAttributes } from '../../../../model/talent/trainedAttributes';
import { TalentTrainingProItem1 } from './TalentTrainingProItem1';

/**
 * Fills `boxAttributes` with one ball for each entry of `trainedAttributes`. A cell is created the
 * first time its index is needed and reused later, so the position of a cell stays tied to one
 * attribute and `setData` can be called again for another talent.
 */
export class TalentTrainingItem1 extends TalentTrainingItem1UI {
  setData({ talentRefId }: TalentInfoVO) {
    const data = TalentUtil.getTrainingData(talentRefId) ?? [];
    trainedAttributes.forEach(({ type }, index) => {
      const cells = this.boxAttributes.children as TalentTrainingProItem1[];
      const cell = cells[index] ?? this.boxAttributes.addChild(new TalentTrainingProItem1());
      // An attribute without training data becomes 0 of 0, which `progressShare` turns into a
      // share of 0.
      const [, current = 0, total = 0] = data.find(([attribute]) => attribute === type) ?? [];
      cell.setData({ attribute: type, current, total });
    });
  }
}
