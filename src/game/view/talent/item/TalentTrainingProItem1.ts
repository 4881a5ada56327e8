/** Ball with name and numbers that shows how far an attribute of a talent (staff member) is trained. */
import { eAttributeType } from '../../../../core/defs/eAttributeType';
import { Lang } from '../../../../core/text/Lang';
import { TalentTrainingProItem1UI } from '../../../../gen/ui/ui/talent/item/TalentTrainingProItem1UI';
import { trainedAttribute } from '../../../../model/talent/trainedAttributes';

/**
 * Turns the training state of one attribute into a name, a text such as "30/120" and the share
 * passed to a ball. `progressName` and `progressShare` are exported so that the bar variant shows
 * the same values.
 */
export interface Progress {
  attribute: number;
  current: number;
  total: number;
}

/**
 * A type without an entry among the trained attributes gets an empty name.
 */
export const progressName = (type: number) =>
  type === eAttributeType.operate ? Lang.p754 : (trainedAttribute(type)?.name ?? '');

/**
 * A total of 0 gives 0 instead of NaN, and 30 of 120 gives 0.25. The share has no upper bound
 * here.
 */
export const progressShare = ({ current, total }: Progress) => (total ? current / total : 0);

export class TalentTrainingProItem1 extends TalentTrainingProItem1UI {
  setData(progress: Progress) {
    const { attribute, current, total } = progress;
    this.lbName.text = progressName(attribute);
    this.lbValue.text = `${current}/${total}`;
    this.viewBall.setData(attribute, progressShare(progress));
  }
}
