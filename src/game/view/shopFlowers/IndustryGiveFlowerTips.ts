/** Short message after the player has sent a flower basket to another player's shop. It closes by itself. */
import { timer } from '../../../engine';
import { IndustryGiveFlowerTipsUI } from '../../../gen/ui/ui/shopFlowers/IndustryGiveFlowerTipsUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

declare global {
  interface ScreenArgs {
    IndustryGiveFlowerTips: string;
  }
}

const SHOWN = 2000;

export class IndustryGiveFlowerTips extends BaseMediator<IndustryGiveFlowerTipsUI> {
  static override readonly NAME = 'IndustryGiveFlowerTips';
  override readonly layout = IndustryGiveFlowerTipsUI;

  override onInitUI() {
    this.view.lblName.text = `${this.getArgs<'IndustryGiveFlowerTips'>()}的店铺里，花香四溢`;
    timer.once(SHOWN, this, this.destroy);
  }
}
