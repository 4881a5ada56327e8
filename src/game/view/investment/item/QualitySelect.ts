/** Control with two arrow buttons, where the player chooses the quality of the products to develop automatically. */
import { InvestmentItemColor } from '../../../../core/defs/Colors';
import { InvestmentName } from '../../../../core/defs/Labels';
import { NodeEvent } from '../../../../engine';
import { QualitySelectUI } from '../../../../gen/ui/ui/investment/item/QualitySelectUI';

/**
 * Both arrows and outside callers change the quality through `setQuality`, which keeps it between
 * these two limits and redraws the control. `getQuality` therefore returns a whole step within the
 * range as long as callers pass whole numbers.
 */
const [LEAST, MOST] = [1, 5];

export class QualitySelect extends QualitySelectUI {
  override $varName = 'QualitySelect';
  private quality = LEAST;

  constructor() {
    super();
    this.btnLeft.on(NodeEvent.Tap, this, () => this.setQuality(this.quality - 1));
    this.btnRight.on(NodeEvent.Tap, this, () => this.setQuality(this.quality + 1));
    // The initial value of the field doesn't touch the display. This call sets the name, the color
    // and the gray left arrow.
    this.setQuality(LEAST);
  }

  setQuality(quality: number) {
    // The arrows pass on their value unchecked, so it is limited here. At 5, the right arrow asks
    // for 6 and the quality stays 5. At 1, the left arrow asks for 0 and it stays 1.
    this.quality = Math.min(MOST, Math.max(LEAST, quality));
    this.lbName.text = InvestmentName[this.quality];
    this.lbName.color = InvestmentItemColor[this.quality];
    this.btnLeft.gray = this.quality === LEAST;
    this.btnRight.gray = this.quality === MOST;
  }

  getQuality() {
    return this.quality;
  }
}
