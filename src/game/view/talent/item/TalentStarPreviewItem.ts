/**
 * List entry with the present value of an attribute, and its value after the talent (staff member) gets one more star.
 */
import { TalentStarPreviewItemUI } from '../../../../gen/ui/ui/talent/item/TalentStarPreviewItemUI';

const [BESIDE, ALONE] = [19, 170];

export class TalentStarPreviewItem extends TalentStarPreviewItemUI {
  /** `next` is empty if the talent has all stars. */
  setData([now, next]: readonly [now: string, next: string]) {
    this.lbNow.text = now;
    this.lbNow.x = next ? BESIDE : ALONE;
    this.lbNext.text = next;
  }
}
