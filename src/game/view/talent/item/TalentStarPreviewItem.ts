/** What this star gives, and the next one beside it. */
import { TalentStarPreviewItemUI } from '../../../../gen/ui/ui/talent/item/TalentStarPreviewItemUI';

const [BESIDE, ALONE] = [19, 170];

export class TalentStarPreviewItem extends TalentStarPreviewItemUI {
  /** The next text is empty at the highest star. */
  setData([now, next]: readonly [now: string, next: string]) {
    this.lbNow.text = now;
    this.lbNow.x = next ? BESIDE : ALONE;
    this.lbNext.text = next;
  }
}
