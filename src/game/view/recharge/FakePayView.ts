/** Dialog that appears in place of the payment while a platform is tested. It shows the price, and nothing is paid. */
import { Lang } from '../../../core/text/Lang';
import { FakePayUI } from '../../../gen/ui/ui/pay/FakePayUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

declare global {
  interface ScreenArgs {
    /** Price in the local currency. */
    FakePayView: number;
  }
}

export class FakePayView extends BaseMediator<FakePayUI> {
  static override readonly NAME = 'FakePayView';
  override readonly layout = FakePayUI;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  override onInitUI() {
    this.view.lblMoney.text = `${Lang.local_money_signal}${Number(this.getArgs()).toFixed(2)}`;
  }
}
