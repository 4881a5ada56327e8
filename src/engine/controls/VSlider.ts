/** Vertical slider, with its lowest value at the top. */
import { Slider } from './Slider';

export class VSlider extends Slider {
  constructor(skin = '') {
    super(skin);
    this.isVertical = true;
  }
}
