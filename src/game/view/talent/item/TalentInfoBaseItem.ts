/**
 * Card of a talent (staff member). `TalentUtil.setBase` fills it with the player's talent, `setDefaultBase` with any
 * other.
 */
import { TalentInfoBaseItemUI } from '../../../../gen/ui/ui/talent/item/TalentInfoBaseItemUI';

export class TalentInfoBaseItem extends TalentInfoBaseItemUI {
  override $varName = 'TalentInfoBaseItem';

  /** Shows a row of five stars instead of the number of stars. */
  setStars(stars: number) {
    this.boxStar.visible = false;
    this.viewStar.visible = true;
    this.viewStar.setData(stars);
  }
}
