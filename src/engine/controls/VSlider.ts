/** A slider that runs from top to bottom. */
import { Slider } from './Slider';

export class VSlider extends Slider {
  constructor(skin = '') {
    super(skin);
    this.isVertical = true;
  }
}
