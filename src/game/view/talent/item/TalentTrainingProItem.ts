/** Bar that shows how far an attribute of a talent (staff member) is trained. */
import { TALENT_TAG_COLOR } from '../../../../core/defs/Colors';
import { eAttributeType } from '../../../../core/defs/eAttributeType';
import { TalentTrainingProItemUI } from '../../../../gen/ui/ui/talent/item/TalentTrainingProItemUI';
import { type Progress, progressName, progressShare } from './TalentTrainingProItem1';

/**
 * Shows one attribute as a coloured name, its numbers and a bar. The name and the share come from
 * the helpers that the ball in `TalentTrainingProItem1` also uses, so both displays agree.
 */
const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;
const colors: Record<number, string> = {
  [operate]: TALENT_TAG_COLOR.YELLOW,
  [minAtk]: TALENT_TAG_COLOR.ORANGE,
  [maxAtk]: TALENT_TAG_COLOR.BLUE,
  [minHp]: TALENT_TAG_COLOR.GREEN,
  [maxHp]: TALENT_TAG_COLOR.RED1,
};

export class TalentTrainingProItem extends TalentTrainingProItemUI {
  setData(progress: Progress) {
    const { attribute, current, total } = progress;
    this.lbName.text = progressName(attribute);
    // Only the five types listed in `colors` have a colour. Any other type yields undefined here.
    this.lbName.color = colors[attribute];
    this.lbValue.text = `${current}/${total}`;
    this.bar.value = progressShare(progress);
  }
}
