/**
 * List entry for one step of the instructions for adding the game to the phone's home screen, or to the host app's list
 * of saved mini-games.
 */
import { WxAddStepItemUI } from '../../../gen/ui/ui/wxFunction/WxAddStepItemUI';

export interface GuideStep {
  number: string;
  text: string;
  /** Text or symbol on the button that the player has to tap in this step. */
  sign: string;
}

export class WxAddStepItem extends WxAddStepItemUI {
  setData({ number, text, sign }: GuideStep) {
    this.lbNumber.text = number;
    this.lbStep.text = text;
    this.lbSign.text = sign;
  }
}
