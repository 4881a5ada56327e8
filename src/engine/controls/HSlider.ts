/** A slider that runs from left to right. */
import { Slider } from './Slider';

export class HSlider extends Slider {}
