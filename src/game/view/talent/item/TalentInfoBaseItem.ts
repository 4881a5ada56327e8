/**
 * Card of a talent (staff member). `TalentUtil.setBase` fills it with the quality and stars of the player's own talent,
 * `setDefaultBase` with the talent's original quality.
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
