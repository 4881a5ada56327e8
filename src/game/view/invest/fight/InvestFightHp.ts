/**
 * Health bar of one side in a guild war battle (商会争锋), where teams fight with their coins as health. The bar of the
 * right side is mirrored.
 */
import { InvestFightHpUI } from '../../../../gen/ui/ui/invest/fight/InvestFightHpUI';

export class InvestFightHp extends InvestFightHpUI {
  override $varName = 'InvestFightHp';

  showLeft() {
    Object.assign(this.bar, { scaleX: 1, x: 0 });
  }

  showRight() {
    Object.assign(this.bar, { scaleX: -1, x: this.width });
  }

  setInvestFightHp(isLeft: boolean, current: number, most: number) {
    if (isLeft) this.showLeft();
    else this.showRight();
    this.progress = most > 0 ? current / most : 0;
  }

  set progress(part: number) {
    this.bar.value = Math.max(0, Math.min(1, part));
  }
}
