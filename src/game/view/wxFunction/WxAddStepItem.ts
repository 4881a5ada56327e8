/** One step of the way to the host's own functions, with what to tap. */
import { WxAddStepItemUI } from '../../../gen/ui/ui/wxFunction/WxAddStepItemUI';

export interface GuideStep {
  number: string;
  text: string;
  /** What stands on the host's button. */
  sign: string;
}

export class WxAddStepItem extends WxAddStepItemUI {
  setData({ number, text, sign }: GuideStep) {
    this.lbNumber.text = number;
    this.lbStep.text = text;
    this.lbSign.text = sign;
  }
}
