/**
 * Card of a talent (staff member). Fill it with `TalentUtil.setBase` to show the talent's current quality and stars, or
 * with `TalentUtil.setDefaultBase` to show the quality that the talent has at first.
 */
import { TalentInfoBaseItemUI } from '../../../../gen/ui/ui/talent/item/TalentInfoBaseItemUI';

export class TalentInfoBaseItem extends TalentInfoBaseItemUI {
  override $varName = 'TalentInfoBaseItem';

  /** Shows a row of star pictures instead of the number of stars. */
  setStars(stars: number) {
    this.boxStar.visible = false;
    this.viewStar.visible = true;
    this.viewStar.setData(stars);
  }
}
