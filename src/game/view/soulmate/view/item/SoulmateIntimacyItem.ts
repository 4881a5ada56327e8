/** Heart that fills as the intimacy with a soulmate rises. */
import { Tween } from '../../../../../engine';
import { SoulmateIntimacyItemUI } from '../../../../../gen/ui/ui/soulmate/view/item/SoulmateIntimacyItemUI';

const FULL = 84;
const EMPTY = 0.01;
const FILLING = 200;

export class SoulmateIntimacyItem extends SoulmateIntimacyItemUI {
  override $varName = 'SoulmateIntimacyItem';

  update(ratio: number, tween = true) {
    const height = Math.max(EMPTY, FULL * Math.min(ratio, 1));
    Tween.clearAll(this.pProgress);
    if (!tween) {
      this.fill(height);
      return;
    }
    this.fill(EMPTY);
    Tween.to(this.pProgress, { height }, FILLING, { update: () => this.fill(this.pProgress.height) });
  }

  /** Shows the lower part of the full heart, up to this height. */
  private fill(height: number) {
    const { pProgress, imgFull } = this;
    pProgress.height = height;
    pProgress.clear().drawRect(0, FULL - height, imgFull.width, height, { fill: 0xffffff });
    imgFull.mask = pProgress;
  }

  override onDestroy() {
    Tween.clearAll(this.pProgress);
    super.onDestroy();
  }
}
