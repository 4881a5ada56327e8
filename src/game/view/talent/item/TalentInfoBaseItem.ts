/** A talent's card: `TalentUtil.setBase` fills it from a record, `setDefaultBase` from the table. */
import { TalentInfoBaseItemUI } from '../../../../gen/ui/ui/talent/item/TalentInfoBaseItemUI';

export class TalentInfoBaseItem extends TalentInfoBaseItemUI {
  override $varName = 'TalentInfoBaseItem';

  /** Five stars in a row, in place of their count. */
  setStars(stars: number) {
    this.boxStar.visible = false;
    this.viewStar.visible = true;
    this.viewStar.setData(stars);
  }
}
