/** List entry for an earlier line of a story scene. */
import { ePlotTalent } from '../../../../core/defs/ePlotTalent';
import { PlotReviewItemUI } from '../../../../gen/ui/ui/plot/PlotReviewItemUI';
import type { DialogueRef } from '../../../../model/plot/config/DialogueRefMgr';
import { speakerOf, withPlayer } from '../lineText';

/**
 * Shows the speaker's name, if there is one, above the line's text and makes the entry as tall as
 * its content.
 */
const GAP = 24;

export class PlotReviewItem extends PlotReviewItemUI {
  override $varName = 'PlotReviewItem';

  setData(row: DialogueRef) {
    const { txtName, txtDesc } = this;
    const name = speakerOf(row);
    txtName.text = name;
    txtName.color = Number(row.talentPos) === ePlotTalent.right ? '#b5540f' : '#3f6187';
    txtDesc.html = withPlayer(row.desc);
    txtDesc.y = name ? 46 : 10;
    // Must come last, as it needs the final text and its position. With a speaker and a text 60
    // high, the height is 46 + 60 + 24 = 130; without a speaker it is 94.
    this.height = txtDesc.y + txtDesc.textHeight + GAP;
  }
}
