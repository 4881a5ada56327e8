/** Horizontal slider, with its lowest value on the left. */
import { Slider } from './Slider';

export class HSlider extends Slider {}
